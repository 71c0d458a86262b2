import { useContext, useRef } from 'react';
import { OLD_MS, ScreenFocusContext } from './navigation/ScreenFocusProvider';
import { useOnRefocus } from './navigation/useOnRefocus';

/**
 * Runs when the screen around comes back into sight and what was loaded last is old. What fails, or answers
 * `false`, runs again at the next return to the screen or to the app, or once there is a network.
 */
export function useRefetchWhenStale(renew: () => Promise<unknown> | undefined) {
  const loadedAt = useRef(Date.now());
  const { cameAt } = useContext(ScreenFocusContext);
  useOnRefocus(async () => {
    const before = loadedAt.current;
    if (Date.now() - before < OLD_MS) return;
    loadedAt.current = Date.now();
    const isRenewed = await renew()?.catch(() => false);
    if (isRenewed !== false) return;
    loadedAt.current = before;
    cameAt.current = before;
  });
}
