import { useCallback, useRef } from 'react';
import { useIsCovered } from './NavigationContext';

/** Answers whether the screen around is in sight: a late answer opens nothing over the next one. */
export function useIsInSight(): () => boolean {
  const isCovered = useRef(false);
  isCovered.current = useIsCovered();
  return useCallback(() => !isCovered.current, []);
}
