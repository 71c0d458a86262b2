import { useCallback, useRef, useState } from 'react';

/** A button shows that it is busy only if its handler takes longer than this. */
const BUSY_DELAY_MS = 300;

/**
 * Returns a wrapped handler for a button, and whether it has been running for more than 300 ms. If so, show a spinner.
 */
export function useBusyHandler<Args extends unknown[]>(handler: ((...args: Args) => unknown) | undefined) {
  const [isSlow, setSlow] = useState(false);
  const latestHandler = useRef(handler);
  latestHandler.current = handler;
  const run = useCallback(async (...args: Args) => {
    const timer = setTimeout(() => setSlow(true), BUSY_DELAY_MS);
    try {
      return await latestHandler.current?.(...args);
    } finally {
      clearTimeout(timer);
      setSlow(false);
    }
  }, []);
  return [run, isSlow] as const;
}
