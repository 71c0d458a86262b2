import { createContext, useContext, useLayoutEffect } from 'react';

/** On a slow line a window that fills matters more than one that stands still. */
const TIMEOUT_MS = 800;

/** Keeps what hasn't been in sight yet below it out of sight. Answers a function that ends it. */
export const HeightPendingContext = createContext<(() => () => void) | undefined>(undefined);

/**
 * Says that something is still about to find its height. What follows on a page that the mall's operators laid out comes
 * into sight after that, so that nothing that is seen moves.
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
