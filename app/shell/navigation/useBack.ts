import { openRoute } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RouteName } from 'app/pages/index';

/** Params of screens whose back button can open another screen than the previous one. */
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
