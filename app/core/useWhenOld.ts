import { useRef } from 'react';
import { OLD_MS } from './navigation/Sight';
import { useReturn } from './navigation/useReturn';

/** Runs when the screen around comes back into sight and what was loaded last is old. */
export function useWhenOld(renew: () => unknown) {
  const loadedAt = useRef(Date.now());
  useReturn(() => {
    if (Date.now() - loadedAt.current < OLD_MS) return;
    loadedAt.current = Date.now();
    void renew();
  });
}
