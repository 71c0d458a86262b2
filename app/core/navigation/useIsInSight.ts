import { useCallback, useContext } from 'react';
import { SightContext } from './Sight';

/** Answers whether the screen around is open and in sight: a late answer opens nothing over the next one. */
export function useIsInSight(): () => boolean {
  const { isCovered, isDrawn } = useContext(SightContext);
  return useCallback(() => isDrawn.current && !isCovered.current, [isCovered, isDrawn]);
}
