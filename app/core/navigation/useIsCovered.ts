import { useAppState } from 'app/core/store/hooks';
import { useContext } from 'react';
import { RouteKeyContext } from './NavigationContext';
import { getCurrentScreen } from './state';

/** True while another screen or tab is shown in place of the one around this component. */
export function useIsCovered(): boolean {
  const routeKey = useContext(RouteKeyContext);
  return useAppState(({ router }) => routeKey !== '' && getCurrentScreen(router).key !== routeKey);
}
