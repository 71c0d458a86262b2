import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { isRouteOpen } from 'app/core/navigation/state';
import { useStore } from 'app/core/store/hooks';
import { useCallback, useContext } from 'react';

/**
 * Returns a function that tells cleanup code whether the screen is still open, although it was unmounted. That happens
 * if Android recreates the window while the buyer is in a payment app. In that case, keep the payment in the store,
 * because the new window shows its result.
 */
export function useIsScreenStillOpen(): () => boolean {
  const { getState } = useStore();
  const routeKey = useContext(RouteKeyContext);
  const { isCovered } = useContext(ScreenFocusContext);
  return useCallback(
    () => !isCovered.current && isRouteOpen(getState().router, routeKey),
    [getState, isCovered, routeKey],
  );
}
