import { useCallback, useRef } from 'react';

/**
 * For what may be begun again before it has ended: `const isNewest = begin()` answers from then on whether nothing has
 * been begun since.
 */
export function useLatestRun(): () => () => boolean {
  const count = useRef(0);
  return useCallback(() => {
    count.current += 1;
    const own = count.current;
    return () => own === count.current;
  }, []);
}
