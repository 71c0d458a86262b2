import { createContext, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** How many widgets to render at first. They fill most windows. */
const FIRST_WIDGETS = 3;
/** How far to render ahead of the visible area, in window heights. */
const WINDOWS_AHEAD = 1;
/** Delay before rendering the next widget, so that the previous one has its final height. */
const RENDER_DELAY_MS = 50;
/** How far the page must scroll before widgets check their distance again, as a fraction of the window's height. */
const MIN_SCROLL_RATIO = 0.25;

/** Renders one more widget. Returns false if all are rendered. */
type RenderNext = () => boolean;
/** The scrolling of a page, for the widgets and pages inside it. Both functions return a function that unsubscribes. */
interface PageScroll {
  /** Adds a page inside this one, which renders more of its widgets once this page has rendered all of its own. */
  addInnerPage: (renderNext: RenderNext) => () => void;
  /** Calls `onMove` whenever the page has scrolled by `MIN_SCROLL_RATIO`. */
  onScrolled: (onMove: () => void) => () => void;
}

/** The closest scrolling page around a widget. */
export const PageScrollContext = createContext<PageScroll | undefined>(undefined);

const createRemover =
  <Value>(values: Set<Value>, value: Value) =>
  () =>
    void values.delete(value);

/**
 * Renders the widgets of a page only when they come near the visible area, so that the first ones appear quickly and
 * images far below aren't loaded unnecessarily.
 */
export function usePageScroll(count: number, isScroller: boolean) {
  const outer = useContext(PageScrollContext);
  const [renderedCount, setRenderedCount] = useState(FIRST_WIDGETS);
  const latest = useRef({ count, renderedCount });
  latest.current = { count, renderedCount };
  const innerPages = useRef(new Set<RenderNext>()).current;
  const scrollListeners = useRef(new Set<() => void>()).current;
  const metrics = useRef({ content: 0, window: 0, offset: 0, reportedOffset: 0 }).current;
  const renderTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const renderNext = useCallback<RenderNext>(() => {
    if (latest.current.renderedCount >= latest.current.count)
      return [...innerPages].some((renderNextInner) => renderNextInner());
    setRenderedCount(latest.current.renderedCount + 1);
    return true;
  }, [innerPages]);

  const renderIfNeeded = useCallback(() => {
    if (renderTimer.current) return;
    const { content, window, offset } = metrics;
    const isFilled = window > 0 && content - offset > window * (1 + WINDOWS_AHEAD);
    if (isFilled || !renderNext()) return;
    renderTimer.current = setTimeout(() => {
      renderTimer.current = undefined;
      renderIfNeeded();
    }, RENDER_DELAY_MS);
  }, [renderNext, metrics]);

  const ownScroll = useMemo<PageScroll>(
    () => ({
      addInnerPage(renderNextInner) {
        innerPages.add(renderNextInner);
        renderIfNeeded();
        return createRemover(innerPages, renderNextInner);
      },
      onScrolled(onMove) {
        scrollListeners.add(onMove);
        return createRemover(scrollListeners, onMove);
      },
    }),
    [renderIfNeeded, innerPages, scrollListeners],
  );

  const addToOuterPage = isScroller ? undefined : outer?.addInnerPage;
  // biome-ignore lint/correctness/useExhaustiveDependencies: also check when widgets were added
  useEffect(
    () => (addToOuterPage ? addToOuterPage(renderNext) : renderIfNeeded()),
    [addToOuterPage, renderNext, renderIfNeeded, count],
  );
  useEffect(
    () => () => {
      clearTimeout(renderTimer.current);
      renderTimer.current = undefined;
    },
    [],
  );

  return {
    renderedCount,
    /** Renders all widgets up to this index, and a few below it, so that the page is long enough to scroll there. */
    renderUpTo(index: number) {
      const targetCount = Math.min(index + FIRST_WIDGETS, count);
      if (targetCount > renderedCount) setRenderedCount(targetCount);
    },
    pageScroll: isScroller ? ownScroll : outer,
    reportScroll(offset: number) {
      metrics.offset = offset;
      renderIfNeeded();
      if (Math.abs(offset - metrics.reportedOffset) < metrics.window * MIN_SCROLL_RATIO) return;
      metrics.reportedOffset = offset;
      for (const onMove of scrollListeners) onMove();
    },
    measure: {
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        metrics.window = nativeEvent.layout.height;
        renderIfNeeded();
      },
      onContentSizeChange(_width: number, height: number) {
        metrics.content = height;
        renderIfNeeded();
      },
    },
  };
}
