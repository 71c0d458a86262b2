import { createContext, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** So many widgets are drawn at once; they fill most windows. */
const FIRST_WIDGETS = 3;
/** Widgets are drawn until this many windows are filled below the one in view. */
const WINDOWS_AHEAD = 1;
/** As long as a widget takes to find its height. */
const RENDER_DELAY_MS = 50;
/** Widgets look where they are when the page has moved so much of a window. */
const MIN_SCROLL_RATIO = 0.25;

/** Draws one more widget; answers false when all are drawn. */
type RenderNext = () => boolean;
/** Both answer a function that ends it. */
interface PageScroll {
  /** A page inside a page that scrolls grows when that one asks for more. */
  addInnerPage: (renderNext: RenderNext) => () => void;
  /** Calls back when the page has moved on. */
  onScrolled: (onMove: () => void) => () => void;
}

/** The scrolling page around a widget. */
export const PageScrollContext = createContext<PageScroll | undefined>(undefined);

const remover =
  <Value>(values: Set<Value>, value: Value) =>
  () =>
    void values.delete(value);

/**
 * A page draws its widgets as they come near the window, so that the first ones stand at once and pictures far below
 * aren't loaded for nobody.
 */
export function usePageScroll(count: number, isScroller: boolean) {
  const outer = useContext(PageScrollContext);
  const [renderedCount, setRenderedCount] = useState(FIRST_WIDGETS);
  const latest = useRef({ count, renderedCount });
  latest.current = { count, renderedCount };
  const innerPages = useRef(new Set<RenderNext>()).current;
  const watchers = useRef(new Set<() => void>()).current;
  const metrics = useRef({ content: 0, window: 0, offset: 0, watched: 0 }).current;
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);

  const renderNext = useCallback<RenderNext>(() => {
    if (latest.current.renderedCount >= latest.current.count)
      return [...innerPages].some((renderNextInner) => renderNextInner());
    setRenderedCount(latest.current.renderedCount + 1);
    return true;
  }, [innerPages]);

  const check = useCallback(() => {
    if (next.current) return;
    const { content, window, offset } = metrics;
    const isFilled = window > 0 && content - offset > window * (1 + WINDOWS_AHEAD);
    if (isFilled || !renderNext()) return;
    next.current = setTimeout(() => {
      next.current = undefined;
      check();
    }, RENDER_DELAY_MS);
  }, [renderNext, metrics]);

  const ownScroll = useMemo<PageScroll>(
    () => ({
      addInnerPage(renderNextInner) {
        innerPages.add(renderNextInner);
        check();
        return remover(innerPages, renderNextInner);
      },
      onScrolled(onMove) {
        watchers.add(onMove);
        return remover(watchers, onMove);
      },
    }),
    [check, innerPages, watchers],
  );

  const addToOuterPage = isScroller ? undefined : outer?.addInnerPage;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page with more widgets grows on
  useEffect(
    () => (addToOuterPage ? addToOuterPage(renderNext) : check()),
    [addToOuterPage, renderNext, check, count],
  );
  useEffect(
    () => () => {
      clearTimeout(next.current);
      next.current = undefined;
    },
    [],
  );

  return {
    drawn: renderedCount,
    /** Draws all widgets up to this one, and enough below it to scroll there. */
    renderUpTo(position: number) {
      const targetCount = Math.min(position + FIRST_WIDGETS, count);
      if (targetCount > renderedCount) setRenderedCount(targetCount);
    },
    pageScroll: isScroller ? ownScroll : outer,
    reportScroll(offset: number) {
      metrics.offset = offset;
      check();
      if (Math.abs(offset - metrics.watched) < metrics.window * MIN_SCROLL_RATIO) return;
      metrics.watched = offset;
      for (const onMove of watchers) onMove();
    },
    measure: {
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        metrics.window = nativeEvent.layout.height;
        check();
      },
      onContentSizeChange(_width: number, height: number) {
        metrics.content = height;
        check();
      },
    },
  };
}
