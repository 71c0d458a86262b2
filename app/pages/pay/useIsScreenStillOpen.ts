import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { isRouteOpen } from 'app/core/navigation/state';
import { useStore } from 'app/core/store/hooks';
import { useCallback, useContext } from 'react';

/**
 * For a screen that has gone from the window: answers whether nobody has left it. The phone draws it anew then, as it may
 * while people pay in another app, and what comes of the payment is told there.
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
