import { useEffect, useRef } from 'react';
import { onActive } from './device/onActive';
import { useIsInSight } from './navigation/useIsInSight';
import { useReturn } from './navigation/useReturn';
import { useSteady } from './useSteady';

/** By then it may be yesterday's. */
const OLD_MS = 3_600_000;

/** Runs when somebody comes back to the screen, or to the app, and what was loaded last is old. */
export function useWhenOld(renew: () => unknown) {
  const loadedAt = useRef(Date.now());
  const isInSight = useIsInSight();
  const { look } = useSteady({
    look() {
      if (!isInSight() || Date.now() - loadedAt.current < OLD_MS) return;
      loadedAt.current = Date.now();
      void renew();
    },
  });
  useReturn(look);
  useEffect(() => onActive(look), [look]);
}
