import { createContext, useContext, useLayoutEffect } from 'react';

/** Stop waiting after this time, because on a slow connection an incomplete screen is worse than a layout shift. */
const TIMEOUT_MS = 800;

/** Hides everything below the enclosing widget that hasn't been visible yet. Call the returned function to show it. */
export const HeightPendingContext = createContext<(() => () => void) | undefined>(undefined);

/**
 * Call this in components whose height is unknown while they load. On campaign pages, the widgets below then appear
 * only when the height is known, which avoids a layout shift.
 */
export function useHeightPending(isPending: boolean) {
  const markPending = useContext(HeightPendingContext);
  useLayoutEffect(() => {
    if (!isPending || !markPending) return undefined;
    const markDone = markPending();
    const timer = setTimeout(markDone, TIMEOUT_MS);
    return () => {
      clearTimeout(timer);
      markDone();
    };
  }, [isPending, markPending]);
}
