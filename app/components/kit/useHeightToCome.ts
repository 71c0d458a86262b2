import { createContext, useContext, useLayoutEffect } from 'react';

/** Nobody waits longer for a slow picture. */
const PATIENCE_MS = 2000;

/** Keeps what stands below out of sight. Answers a function that ends it. */
export const HoldContext = createContext<(() => () => void) | undefined>(undefined);

/**
 * Says that something is still about to find its height. A page that the mall's operators laid out ends there until
 * then, so that nothing that is seen moves.
 */
export function useHeightToCome(isToCome: boolean) {
  const hold = useContext(HoldContext);
  useLayoutEffect(() => {
    if (!isToCome || !hold) return undefined;
    const release = hold();
    const timer = setTimeout(release, PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [isToCome, hold]);
}
