import { useEffect, useRef } from 'react';
import { onNetworkBack } from './device/onNetworkBack';
import { useIsCovered } from './navigation/NavigationContext';
import { useReturn } from './navigation/useReturn';

/** While something has failed, tries it again at each return to the screen and when there is a network again. */
export function useRetries(retry: () => unknown, hasFailed = true) {
  const newest = useRef(async () => {});
  newest.current = async () => void (await retry());
  const isWaiting = !useIsCovered() && hasFailed;
  // Its failure shows where the last one did.
  useReturn(() => hasFailed && newest.current().catch(() => {}));
  useEffect(
    () => (isWaiting ? onNetworkBack(() => void newest.current().catch(() => {})) : undefined),
    [isWaiting],
  );
}
