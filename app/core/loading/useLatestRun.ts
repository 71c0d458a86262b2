import { useCallback, useRef } from 'react';

/**
 * Tells whether an async run of a component has been superseded by a newer one. Call the returned function at the start
 * of each run. It returns an `isLatest` function, which returns false once another run has started. In effects, use
 * `trackLatestRun`.
 */
export function useLatestRun(): () => () => boolean {
  const count = useRef(0);
  return useCallback(() => {
    count.current += 1;
    const run = count.current;
    return () => run === count.current;
  }, []);
}
