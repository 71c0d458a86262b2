import { createContext, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** So many widgets are drawn at once; they fill most windows. */
const FIRST_WIDGETS = 3;
/** Widgets are drawn until this many windows are filled below the one in view. */
const WINDOWS_AHEAD = 1;
/** As long as a widget takes to find its height. */
const STEP_MS = 50;
/** Widgets look where they are when the page has moved so much of a window. */
const WATCHED_SHARE = 0.25;

/** Draws one more widget; answers false when all are drawn. */
type Grow = () => boolean;
/** Both answer a function that ends it. */
interface PageScroll {
  /** A page inside a page that scrolls grows when that one asks for more. */
  join: (grow: Grow) => () => void;
  /** Calls back when the page has moved on. */
  watch: (onMove: () => void) => () => void;
}

/** The scrolling page around a widget. */
export const PageScrollContext = createContext<PageScroll | undefined>(undefined);

const leave =
  <Value>(values: Set<Value>, value: Value) =>
  () =>
    void values.delete(value);

/**
 * A page draws its widgets as they come near the window, so that the first ones stand at once and pictures far below
 * aren't loaded for nobody.
 */
export function usePageScroll(count: number, isScroller: boolean) {
  const outer = useContext(PageScrollContext);
  const [drawn, setDrawn] = useState(FIRST_WIDGETS);
  const newest = useRef({ count, drawn });
  newest.current = { count, drawn };
  const inner = useRef(new Set<Grow>()).current;
  const watchers = useRef(new Set<() => void>()).current;
  const place = useRef({ content: 0, window: 0, offset: 0, watched: 0 }).current;
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);

  const grow = useCallback<Grow>(() => {
    if (newest.current.drawn >= newest.current.count) return [...inner].some((growInner) => growInner());
    setDrawn(newest.current.drawn + 1);
    return true;
  }, [inner]);

  const check = useCallback(() => {
    if (next.current) return;
    const { content, window, offset } = place;
    const isFilled = window > 0 && content - offset > window * (1 + WINDOWS_AHEAD);
    if (isFilled || !grow()) return;
    next.current = setTimeout(() => {
      next.current = undefined;
      check();
    }, STEP_MS);
  }, [grow, place]);

  const own = useMemo<PageScroll>(
    () => ({
      join(growInner) {
        inner.add(growInner);
        check();
        return leave(inner, growInner);
      },
      watch(onMove) {
        watchers.add(onMove);
        return leave(watchers, onMove);
      },
    }),
    [check, inner, watchers],
  );

  const joinOuter = isScroller ? undefined : outer?.join;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page with more widgets grows on
  useEffect(() => (joinOuter ? joinOuter(grow) : check()), [joinOuter, grow, check, count]);
  useEffect(
    () => () => {
      clearTimeout(next.current);
      next.current = undefined;
    },
    [],
  );

  return {
    drawn,
    /** Draws all widgets up to this one, and enough below it to scroll there. */
    growTo(position: number) {
      const wanted = Math.min(position + FIRST_WIDGETS, count);
      if (wanted > drawn) setDrawn(wanted);
    },
    pageScroll: isScroller ? own : outer,
    scrolledTo(offset: number) {
      place.offset = offset;
      check();
      if (Math.abs(offset - place.watched) < place.window * WATCHED_SHARE) return;
      place.watched = offset;
      for (const onMove of watchers) onMove();
    },
    measure: {
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        place.window = nativeEvent.layout.height;
        check();
      },
      onContentSizeChange(_width: number, height: number) {
        place.content = height;
        check();
      },
    },
  };
}
