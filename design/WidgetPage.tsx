import { BackToTop } from 'app/components/BackToTop';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/window';
import { type RefObject, useCallback, useMemo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { DesignViewProps } from './DesignView';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';
import { GrowthContext, useGrowth } from './useGrowth';
import { Widget } from './Widget';
import { ActiveTabsContext, isTabs } from './widgets/tabs/ActiveTabs';
import { STICKY_MARGIN, StickyTabs } from './widgets/tabs/StickyTabs';

interface WidgetPageProps extends DesignViewProps {
  layout: DesignWidgetRecord[];
  /** Where the page leaves how to scroll to one of its widgets. */
  anchors: RefObject<ScrollToKey | undefined>;
}

/** How long a widget takes to be drawn before the page can scroll to it. */
const DRAWING_MS = 150;
const isBall = ({ component }: DesignWidgetRecord) => component === 'ball';

/** The widgets of a page from top to bottom, and what floats over them. */
export function WidgetPage({ layout, anchors, ...host }: WidgetPageProps) {
  const { renderHeader, useScrollView = false, scrollOffsetTop = 0 } = host;
  const scroller = useRef<ScrollView>(null);
  const growth = useGrowth(layout.length, useScrollView);
  const { topOf, onHeight } = useHeights(layout);
  const [stuckKey, setStuckKey] = useState<string>();
  const [isFarDown, setFarDown] = useState(false);

  const scrollTo = (offset: number, owner?: string) => {
    if (useScrollView) scroller.current?.scrollTo({ y: offset });
    else if (host.scrollToKey) host.scrollToKey(owner, offset);
    else host.scrollOffset?.(offset);
  };
  const scrollToKey: ScrollToKey = (key, extraOffset = 0, owner) => {
    const scroll = () => scrollTo(topOf(key) + extraOffset + scrollOffsetTop, owner);
    const position = layout.findIndex((record) => record.key === key);
    if (position < growth.drawn) return scroll();
    growth.growTo(position);
    setTimeout(scroll, DRAWING_MS);
  };
  anchors.current = scrollToKey;

  const tabs = useTabs((key) => {
    // The pages of the tabs are not equally long: the new one begins under the strip.
    if (key === stuckKey) scrollToKey(key, -STICKY_MARGIN);
  });
  const onScroll = (offset: number) => {
    growth.scrolledTo(offset);
    const passed = layout.filter(
      (record, position) =>
        isTabs(record) &&
        record.content?.data?.floatTop === true &&
        position < growth.drawn &&
        offset > topOf(record.key) + scrollOffsetTop - STICKY_MARGIN,
    );
    setStuckKey(passed.at(-1)?.key);
    setFarDown(offset > getWindowHeight());
  };
  const stuck = layout.filter(isTabs).find(({ key }) => key === stuckKey);

  const content = (
    <>
      {renderHeader?.()}
      {layout
        .slice(0, growth.drawn)
        .map((record) => !isBall(record) && <Widget key={record.key} record={record} onHeight={onHeight} />)}
    </>
  );
  return (
    <GrowthContext.Provider value={growth.join}>
      <ActiveTabsContext.Provider value={tabs}>
        <View style={[styles.page, useScrollView && styles.filling]}>
          {useScrollView ? (
            <ScrollView
              ref={scroller}
              style={styles.filling}
              contentContainerStyle={styles.content}
              onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              {...growth.measure}
            >
              {content}
            </ScrollView>
          ) : (
            content
          )}
          {stuck && <StickyTabs record={stuck} />}
          {layout.filter(isBall).map((record) => (
            <Widget key={record.key} record={record} />
          ))}
          <BackToTop visible={isFarDown} backToTop={() => scrollTo(0)} />
        </View>
      </ActiveTabsContext.Provider>
    </GrowthContext.Provider>
  );
}

/** The heights of the widgets as they were laid out. */
function useHeights(layout: DesignWidgetRecord[]) {
  const heights = useRef(new Map<string, number>()).current;
  const onHeight = useCallback((key: string, height: number) => void heights.set(key, height), [heights]);
  /** How far down a widget stands; the top when the page has no such widget. */
  const topOf = (key: string) => {
    const position = layout.findIndex((record) => record.key === key);
    const above = layout.slice(0, Math.max(position, 0));
    return above.reduce((sum, record) => sum + (heights.get(record.key) ?? 0), 0);
  };
  return { topOf, onHeight };
}

function useTabs(onChoose: (key: string) => void) {
  const [active, setActive] = useState<Record<string, number>>({});
  const chosen = useRef(onChoose);
  chosen.current = onChoose;
  return useMemo(
    () => ({
      active,
      choose(key: string, index: number) {
        setActive((before) => ({ ...before, [key]: index }));
        chosen.current(key);
      },
    }),
    [active],
  );
}

const styles = createStyles({
  page: { backgroundColor: theme.fill_body },
  filling: { flex: 1 },
  /** The last widget doesn't end at the window's edge. */
  content: { paddingBottom: space.xl },
});
