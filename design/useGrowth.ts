import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** So many widgets are drawn at once; they fill most windows. */
const FIRST_WIDGETS = 3;
/** Widgets are drawn until this many windows are filled below the one in view. */
const WINDOWS_AHEAD = 1;
/** As long as a widget takes to find its height. */
const STEP_MS = 50;

/** Draws one more widget; answers false when all are drawn. */
type Grow = () => boolean;
/** A page inside a page that scrolls grows when that one asks for more. Answers a function that leaves. */
type Join = (grow: Grow) => () => void;

export const GrowthContext = createContext<Join | undefined>(undefined);

/**
 * A page draws its widgets as they come near the window, so that the first ones stand at once and pictures far below
 * aren't loaded for nobody.
 */
export function useGrowth(count: number, isScroller: boolean) {
  const joinOuter = useContext(GrowthContext);
  const [drawn, setDrawn] = useState(FIRST_WIDGETS);
  const newest = useRef({ count, drawn });
  newest.current = { count, drawn };
  const inner = useRef(new Set<Grow>()).current;
  const place = useRef({ content: 0, window: 0, offset: 0 }).current;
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

  const join = useCallback<Join>(
    (growInner) => {
      inner.add(growInner);
      check();
      return () => void inner.delete(growInner);
    },
    [check, inner],
  );

  const hasOuter = !isScroller && joinOuter !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page with more widgets grows on
  useEffect(() => (hasOuter ? joinOuter?.(grow) : check()), [hasOuter, joinOuter, grow, check, count]);
  useEffect(
    () => () => {
      clearTimeout(next.current);
      next.current = undefined;
    },
    [],
  );

  return {
    drawn,
    /** Draws all widgets up to this one. */
    growTo: (position: number) => setDrawn((before) => Math.max(before, position + 1)),
    join: isScroller ? join : joinOuter,
    scrolledTo(offset: number) {
      place.offset = offset;
      check();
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
