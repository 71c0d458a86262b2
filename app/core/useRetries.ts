import { useEffect, useRef } from 'react';
import { onNetworkBack } from './device/onNetworkBack';
import { useIsCovered } from './navigation/NavigationContext';

/** While something has failed, tries it again at each return to the screen and when there is a network again. */
export function useRetries(retry: () => unknown, hasFailed = true) {
  const newest = useRef(retry);
  newest.current = retry;
  const isCovered = useIsCovered();
  const wasCovered = useRef(isCovered);
  useEffect(() => {
    const hasReturned = wasCovered.current && !isCovered;
    wasCovered.current = isCovered;
    if (!hasFailed || isCovered) return;
    const again = async () => void (await newest.current());
    // Its failure shows where the last one did.
    const tryAgain = () => void again().catch(() => {});
    if (hasReturned) tryAgain();
    return onNetworkBack(tryAgain);
  }, [isCovered, hasFailed]);
}
