import { openRoute } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isRouteName } from 'app/pages';

/** Where the way back of a screen leads when its opener has something better than the screen before. */
export interface BackParams {
  backRoute?: { routeName: string; params?: object };
}

export function useBack({ backRoute }: BackParams): () => void {
  const navigation = useNavigation();
  return () => {
    // A link can set parameters too, as texts.
    if (backRoute && isRouteName(backRoute.routeName))
      void navigation.dispatch(openRoute(backRoute.routeName, backRoute.params ?? {}));
    else navigation.goBack();
  };
}
