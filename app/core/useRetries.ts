import { useEffect, useRef } from 'react';
import { onNetworkBack } from './device/onNetworkBack';
import { useIsInSight } from './navigation/useIsInSight';
import { useReturn } from './navigation/useReturn';

/** While something has failed, tries it again at each return to the screen and when there is a network again. */
export function useRetries(retry: () => unknown, hasFailed = true) {
  const newest = useRef(async () => {});
  newest.current = async () => void (await retry());
  const isInSight = useIsInSight();
  // Its failure shows where the last one did.
  useReturn(() => hasFailed && newest.current().catch(() => {}));
  useEffect(() => {
    if (hasFailed) return onNetworkBack(() => void (isInSight() && newest.current().catch(() => {})));
  }, [hasFailed, isInSight]);
}
