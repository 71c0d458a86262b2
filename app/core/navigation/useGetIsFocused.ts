import { useCallback, useContext } from 'react';
import { ScreenFocusContext } from './ScreenFocusProvider';

/** Answers whether the screen around is open and in sight: a late answer opens nothing over the next one. */
export function useGetIsFocused(): () => boolean {
  const { isCovered, isDrawn } = useContext(ScreenFocusContext);
  return useCallback(() => isDrawn.current && !isCovered.current, [isCovered, isDrawn]);
}
