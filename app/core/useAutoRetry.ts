import { useEffect, useRef } from 'react';
import { onNetworkBack } from './device/onNetworkBack';
import { useGetIsFocused } from './navigation/useGetIsFocused';
import { useOnRefocus } from './navigation/useOnRefocus';

/** While something has failed, tries it again at each return to the screen and when there is a network again. */
export function useAutoRetry(retry: () => unknown, hasFailed = true) {
  const newest = useRef(async () => {});
  newest.current = async () => void (await retry());
  const isInSight = useGetIsFocused();
  // Its failure shows where the last one did.
  useOnRefocus(() => hasFailed && newest.current().catch(() => {}));
  useEffect(() => {
    if (hasFailed) return onNetworkBack(() => void (isInSight() && newest.current().catch(() => {})));
  }, [hasFailed, isInSight]);
}
