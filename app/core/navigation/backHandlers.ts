import { useContext, useEffect, useRef } from 'react';
import { RouteKeyContext } from './NavigationContext';

const handlers = new Map<string, () => void>();

export const getNavigationBackHandle = (routeKey: string) => handlers.get(routeKey);

/** What the back key does on the screen around this component, in place of going back. */
export function useNavigationBackHandle(onGoBack: (() => void) | undefined) {
  const routeKey = useContext(RouteKeyContext);
  const newest = useRef(onGoBack);
  newest.current = onGoBack;
  const given = onGoBack !== undefined;
  useEffect(() => {
    if (!given) return;
    handlers.set(routeKey, () => newest.current?.());
    return () => void handlers.delete(routeKey);
  }, [routeKey, given]);
}
