import { useCallback, useRef, useState } from 'react';

/** Nobody wonders about anything quicker. */
const TIMEOUT_MS = 300;

/** A button's handler, and whether what it began takes so long that the button has to show it. */
export function useBusyHandler<Args extends unknown[]>(handler: ((...args: Args) => unknown) | undefined) {
  const [isSlow, setSlow] = useState(false);
  const latestHandler = useRef(handler);
  latestHandler.current = handler;
  const run = useCallback(async (...args: Args) => {
    const timer = setTimeout(() => setSlow(true), TIMEOUT_MS);
    try {
      return await latestHandler.current?.(...args);
    } finally {
      clearTimeout(timer);
      setSlow(false);
    }
  }, []);
  return [run, isSlow] as const;
}
