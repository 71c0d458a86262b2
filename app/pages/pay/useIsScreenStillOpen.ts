import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { isRouteOpen } from 'app/core/navigation/state';
import { useStore } from 'app/core/store/hooks';
import { useCallback, useContext } from 'react';

/**
 * Returns a function that cleanup code calls after the screen was unmounted: whether the screen is still open. That
 * happens if Android recreates the window while the buyer is in a payment app. The new window then shows the result, so
 * keep it in the store.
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
