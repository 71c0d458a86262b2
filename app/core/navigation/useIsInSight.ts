import { useCallback, useContext } from 'react';
import { SightContext } from './Sight';

/** Answers whether the screen around is in sight: a late answer opens nothing over the next one. */
export function useIsInSight(): () => boolean {
  const { isCovered } = useContext(SightContext);
  return useCallback(() => !isCovered.current, [isCovered]);
}
