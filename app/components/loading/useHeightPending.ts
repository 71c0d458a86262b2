import { createContext, useContext, useLayoutEffect } from 'react';

/** Stop waiting after this time, because on a slow connection an incomplete screen is worse than a layout shift. */
const TIMEOUT_MS = 800;

/**
 * A function that hides everything below the enclosing widget, except for what the user has already seen. It returns a
 * function that shows it.
 */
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
