import { useRef } from 'react';
import { useReturn } from './navigation/useReturn';

/** By then it may be yesterday's. */
const OLD_MS = 3_600_000;

/** Runs when the screen around comes back into sight and what was loaded last is old. */
export function useWhenOld(renew: () => unknown) {
  const loadedAt = useRef(Date.now());
  useReturn(() => {
    if (Date.now() - loadedAt.current < OLD_MS) return;
    loadedAt.current = Date.now();
    void renew();
  });
}
