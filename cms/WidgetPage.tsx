/*
 * Lays out the widgets of a page and keeps everything that depends on the scroll position in step.
 * Widgets report their measured extents to `useAnchors`, which turns them into positions for
 * links, tab strips and jumps. With its own `ScrollView`, each scroll event passes through
 * `onScroll`, which decides how far down the page is and which tab strip sticks. Without one,
 * scrolling is handed to the callbacks in the props.
 */
import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { BACK_TO_TOP_SPACE, BackToTop } from 'app/components/list/BackToTop';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { getWindowHeight, useScale } from 'app/components/style/windowSize';
import { type ReactNode, type RefObject, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { DesignViewProps } from './DesignView';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';
import { useAnchors } from './useAnchors';
import { PageScrollContext, usePageScroll } from './usePageScroll';
import { usePendingWidgets } from './usePendingWidgets';
import { Widget } from './Widget';
import { ActiveTabsContext, isTabs } from './widgets/tabs/ActiveTabs';
import { STICKY_MARGIN, StickyTabs } from './widgets/tabs/StickyTabs';

interface WidgetPageProps extends DesignViewProps {
  layout: DesignWidgetRecord[];
  /** Shown if the page has no widgets. */
  placeholder: ReactNode;
  /** Set to the function that scrolls to a widget of this page. Links use it. */
  scrollToKeyRef: RefObject<ScrollToKey | undefined>;
}

/** Widgets that float over the page, whatever their position in the list. */
const floatingComponents = ['ball', 'gift', 'prizeRain'];
const isFloating = ({ component }: DesignWidgetRecord) => floatingComponents.includes(component);

/** Renders the widgets of a page from top to bottom, and the floating ones on top of them. */
export function WidgetPage({ layout, placeholder, scrollToKeyRef, ...pageProps }: WidgetPageProps) {
  const { renderHeader, useScrollView = false, scrollOffsetTop = 0 } = pageProps;
  const scroller = useRef<ScrollView>(null);
  const pageScroll = usePageScroll(layout.length, useScrollView);
  const { markHeightPending, isBelowPending } = usePendingWidgets(layout);
  const [stickyKey, setStickyKey] = useState<string>();
  const [isFarDown, setFarDown] = useState(false);

  // `owner` only matters to the `scrollToKey` prop, and `animated` only to the page's own
  // `ScrollView`.
  const scrollTo = (offset: number, owner?: string, animated = true) => {
    if (useScrollView) scroller.current?.scrollTo({ y: offset, animated });
    else if (pageProps.scrollToKey) pageProps.scrollToKey(owner, offset);
    else pageProps.scrollOffset?.(offset);
  };
  // Anchor positions don't include `scrollOffsetTop`, so it is added here: a widget at 600 with an
  // offset of 50 is scrolled to at 650.
  const { getTop, onExtent, scrollToKey } = useAnchors(layout, {
    renderUpTo: pageScroll.renderUpTo,
    scrollTo: (offset, owner) => scrollTo(offset + scrollOffsetTop, owner),
  });
  scrollToKeyRef.current = scrollToKey;

  const tabs = useTabs((key) => {
    // If the tab strip sticks to the top, the user has scrolled down in the previous tab. Show the new tab from its
    // beginning.
    if (key === stickyKey) scrollTo(getTop(key) + scrollOffsetTop - STICKY_MARGIN, undefined, false);
  });
  const offsetY = useScaledOffset(scroller);
  const onScroll = (offset: number) => {
    offsetY.current = offset;
    pageScroll.reportScroll(offset);
    // A strip sticks only if its record sets `floatTop` to exactly true and it is among the
    // widgets rendered so far. The comparison is strict, so the jump after a tab change, which
    // ends exactly at this limit, puts the strip back in its place.
    const scrolledPast = layout.filter(
      (record, index) =>
        isTabs(record) &&
        record.content?.data?.floatTop === true &&
        index < pageScroll.renderedCount &&
        offset > getTop(record.key) + scrollOffsetTop - STICKY_MARGIN,
    );
    // The lowest strip passed wins: with limits of 300 and 900, an offset of 1000 sticks the
    // second, and 500 the first. Above both, the key is undefined and nothing sticks.
    setStickyKey(scrolledPast.at(-1)?.key);
    setFarDown(offset > getWindowHeight());
  };
  // Looked up in the current layout, so a key left over from an earlier layout shows no strip.
  const stickyTabs = layout.filter(isTabs).find(({ key }) => key === stickyKey);

  // Floating widgets are skipped inside `map` instead of being filtered out first, because
  // `isBelowPending` needs the index in the full layout.
  const content = (
    <>
      <ErrorBoundary name="header">{renderHeader?.()}</ErrorBoundary>
      {layout.length === 0 && placeholder}
      {layout
        .slice(0, pageScroll.renderedCount)
        .map(
          (record, index) =>
            !isFloating(record) && (
              <Widget
                key={record.key}
                record={record}
                onExtent={onExtent}
                markHeightPending={markHeightPending}
                isBelowPending={isBelowPending(index)}
              />
            ),
        )}
    </>
  );
  // Floating widgets and the sticky strip are outside the `ScrollView`, so they stay in place
  // while the content moves. They are still inside both providers, which lets the sticky strip
  // share the active tab with the one in the page.
  return (
    <PageScrollContext.Provider value={pageScroll.pageScroll}>
      <ActiveTabsContext.Provider value={tabs}>
        <View style={[styles.page, useScrollView && styles.fill]}>
          {useScrollView ? (
            <ScrollView
              ref={scroller}
              style={styles.fill}
              contentContainerStyle={isFarDown ? styles.contentWithButton : styles.content}
              onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
              scrollEventThrottle={16}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              scrollsChildToFocus={false}
              {...pageScroll.measure}
            >
              {content}
            </ScrollView>
          ) : (
            content
          )}
          {layout.filter(isFloating).map((record) => (
            <Widget key={record.key} record={record} />
          ))}
          {stickyTabs && (
            <ErrorBoundary name="sticky tabs" resetKey={stickyTabs}>
              <StickyTabs record={stickyTabs} />
            </ErrorBoundary>
          )}
          <BackToTop visible={isFarDown} backToTop={() => scrollTo(0)} />
        </View>
      </ActiveTabsContext.Provider>
    </PageScrollContext.Provider>
  );
}

/**
 * Returns a ref for the current scroll offset. When a foldable phone is opened or closed, all widgets change their
 * size, so this scrolls back to the one that was at the top.
 */
function useScaledOffset(scroller: RefObject<ScrollView | null>) {
  const offset = useRef(0);
  const scale = useScale();
  const previousScale = useRef(scale);
  // With an offset of 800, a scale that grows from 1 to 1.5 scrolls to 1200. On mount the ratio is
  // 1, so nothing moves. Without the page's own `ScrollView` the ref is empty and the call is
  // skipped.
  useLayoutEffect(() => {
    const ratio = scale / previousScale.current;
    previousScale.current = scale;
    if (ratio !== 1) scroller.current?.scrollTo({ y: offset.current * ratio, animated: false });
  }, [scale, scroller]);
  return offset;
}

function useTabs(onSelect: (key: string) => void) {
  const [active, setActive] = useState<Record<string, number>>({});
  // `onSelect` is a new function on each render and reads the current `stickyKey`. Through the ref
  // the latest one is called, while the context value changes only with `active`, not with every
  // scroll state.
  const latestOnSelect = useRef(onSelect);
  latestOnSelect.current = onSelect;
  return useMemo(
    () => ({
      active,
      setActiveTab(key: string, pageId: number) {
        // Merges into the previous state, so that the other tab strips of the page keep their
        // selection.
        setActive((previous) => ({ ...previous, [key]: pageId }));
        latestOnSelect.current(key);
      },
    }),
    [active],
  );
}

const styles = createStyles({
  page: { backgroundColor: colors.background },
  fill: { flex: 1 },
  /** Space below the last widget. */
  content: { paddingBottom: space.xl },
  contentWithButton: { paddingBottom: BACK_TO_TOP_SPACE },
});
