import { useCallback, useContext } from 'react';
import { ScreenFocusContext } from './ScreenFocusProvider';

/**
 * Returns a function that tells whether the enclosing screen is focused. Check it before a late response opens
 * something, which would otherwise appear on top of another screen.
 */
export function useGetIsFocused(): () => boolean {
  const { isCovered, isMounted } = useContext(ScreenFocusContext);
  return useCallback(() => isMounted.current && !isCovered.current, [isCovered, isMounted]);
}
