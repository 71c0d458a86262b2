import { useContext, useRef } from 'react';
import { OLD_MS, SightContext } from './navigation/Sight';
import { useReturn } from './navigation/useReturn';

/**
 * Runs when the screen around comes back into sight and what was loaded last is old. What fails, or answers
 * `false`, runs again at the next return to the screen or to the app, or once there is a network.
 */
export function useWhenOld(renew: () => Promise<unknown> | undefined) {
  const loadedAt = useRef(Date.now());
  const { cameAt } = useContext(SightContext);
  useReturn(async () => {
    const before = loadedAt.current;
    if (Date.now() - before < OLD_MS) return;
    loadedAt.current = Date.now();
    const isRenewed = await renew()?.catch(() => false);
    if (isRenewed !== false) return;
    loadedAt.current = before;
    cameAt.current = before;
  });
}
