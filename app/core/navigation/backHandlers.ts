import { useContext, useEffect, useRef } from 'react';
import { RouteKeyContext } from './NavigationContext';

const handlers = new Map<string, () => void>();

export const getNavigationBackHandle = (routeKey: string) => handlers.get(routeKey);

/**
 * Calls `onGoBack` instead of going back when the user presses Android's back key, or the browser's back button, on the
 * enclosing screen.
 */
export function useBackHandler(onGoBack: (() => void) | undefined) {
  const routeKey = useContext(RouteKeyContext);
  const latestOnGoBack = useRef(onGoBack);
  latestOnGoBack.current = onGoBack;
  const hasHandler = onGoBack !== undefined;
  useEffect(() => {
    if (!hasHandler) return;
    handlers.set(routeKey, () => latestOnGoBack.current?.());
    return () => void handlers.delete(routeKey);
  }, [routeKey, hasHandler]);
}
