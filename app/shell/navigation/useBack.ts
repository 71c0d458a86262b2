import { openRoute } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RouteName } from 'app/pages/index';

/** Where the way back of a screen leads when its opener has something better than the screen before. */
export interface BackParams {
  backRoute?: { routeName: RouteName; params?: object };
}

export function useBack({ backRoute }: BackParams): () => void {
  const navigation = useNavigation();
  return () => {
    if (backRoute) void navigation.dispatch(openRoute(backRoute.routeName, backRoute.params ?? {}));
    else navigation.goBack();
  };
}
