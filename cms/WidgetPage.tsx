import { BACK_TO_TOP_ROOM, BackToTop } from 'app/components/BackToTop';
import { ErrorBoundary } from 'app/components/ErrorBoundary';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { getWindowHeight, useScale } from 'app/components/style/window';
import { type ReactNode, type RefObject, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { DesignViewProps } from './DesignView';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';
import { useAnchors } from './useAnchors';
import { useHolds } from './useHolds';
import { PageScrollContext, usePageScroll } from './usePageScroll';
import { Widget } from './Widget';
import { ActiveTabsContext, isTabs } from './widgets/tabs/ActiveTabs';
import { STICKY_MARGIN, StickyTabs } from './widgets/tabs/StickyTabs';

interface WidgetPageProps extends DesignViewProps {
  layout: DesignWidgetRecord[];
  /** Takes the place of the widgets while there are none. */
  standIn: ReactNode;
  /** Where the page leaves how to scroll to one of its widgets. */
  anchors: RefObject<ScrollToKey | undefined>;
}

/** They have no place among the others: they lie over the page, wherever the operators put them. */
const floating = ['ball', 'gift', 'prizeRain'];
const floats = ({ component }: DesignWidgetRecord) => floating.includes(component);

/** The widgets of a page from top to bottom, and what floats over them. */
export function WidgetPage({ layout, standIn, anchors, ...host }: WidgetPageProps) {
  const { renderHeader, useScrollView = false, scrollOffsetTop = 0 } = host;
  const scroller = useRef<ScrollView>(null);
  const growth = usePageScroll(layout.length, useScrollView);
  const { hold, isHeld } = useHolds(layout);
  const [stuckKey, setStuckKey] = useState<string>();
  const [isFarDown, setFarDown] = useState(false);

  const scrollTo = (offset: number, owner?: string, animated = true) => {
    if (useScrollView) scroller.current?.scrollTo({ y: offset, animated });
    else if (host.scrollToKey) host.scrollToKey(owner, offset);
    else host.scrollOffset?.(offset);
  };
  const { topOf, onExtent, scrollToKey } = useAnchors(layout, {
    growTo: growth.growTo,
    scrollTo: (offset, owner) => scrollTo(offset + scrollOffsetTop, owner),
  });
  anchors.current = scrollToKey;

  const tabs = useTabs((key) => {
    // The pages of the tabs are not equally long: the new one begins under the strip.
    if (key === stuckKey) scrollTo(topOf(key) + scrollOffsetTop - STICKY_MARGIN, undefined, false);
  });
  const offsetY = useScaledOffset(scroller);
  const onScroll = (offset: number) => {
    offsetY.current = offset;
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
      <ErrorBoundary name="header">{renderHeader?.()}</ErrorBoundary>
      {layout.length === 0 && standIn}
      {layout
        .slice(0, growth.drawn)
        .map(
          (record, position) =>
            !floats(record) && (
              <Widget
                key={record.key}
                record={record}
                onExtent={onExtent}
                hold={hold}
                isHeld={isHeld(position)}
              />
            ),
        )}
    </>
  );
  return (
    <PageScrollContext.Provider value={growth.pageScroll}>
      <ActiveTabsContext.Provider value={tabs}>
        <View style={[styles.page, useScrollView && styles.filling]}>
          {useScrollView ? (
            <ScrollView
              ref={scroller}
              style={styles.filling}
              contentContainerStyle={isFarDown ? styles.underButton : styles.content}
              onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              scrollsChildToFocus={false}
              {...growth.measure}
            >
              {content}
            </ScrollView>
          ) : (
            content
          )}
          {layout.filter(floats).map((record) => (
            <Widget key={record.key} record={record} />
          ))}
          {stuck && (
            <ErrorBoundary name="sticky tabs" subject={stuck}>
              <StickyTabs record={stuck} />
            </ErrorBoundary>
          )}
          <BackToTop visible={isFarDown} backToTop={() => scrollTo(0)} />
        </View>
      </ActiveTabsContext.Provider>
    </PageScrollContext.Provider>
  );
}

/** The scroll offset. When the phone is unfolded, scrolls to the widget that was at the top, which has grown too. */
function useScaledOffset(scroller: RefObject<ScrollView | null>) {
  const offset = useRef(0);
  const scale = useScale();
  const previousScale = useRef(scale);
  useLayoutEffect(() => {
    const growth = scale / previousScale.current;
    previousScale.current = scale;
    if (growth !== 1) scroller.current?.scrollTo({ y: offset.current * growth, animated: false });
  }, [scale, scroller]);
  return offset;
}

function useTabs(onChoose: (key: string) => void) {
  const [active, setActive] = useState<Record<string, number>>({});
  const chosen = useRef(onChoose);
  chosen.current = onChoose;
  return useMemo(
    () => ({
      active,
      choose(key: string, pageId: number) {
        setActive((before) => ({ ...before, [key]: pageId }));
        chosen.current(key);
      },
    }),
    [active],
  );
}

const styles = createStyles({
  page: { backgroundColor: colors.ground },
  filling: { flex: 1 },
  /** The last widget doesn't end at the window's edge. */
  content: { paddingBottom: space.xl },
  underButton: { paddingBottom: BACK_TO_TOP_ROOM },
});
