import { Toast } from 'app/components/kit/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { checkUserIsLogin, rememberBaseUser } from 'app/core/http/loginStatus';
import type { AppStore } from 'app/core/store/createApp';
import { messageOf } from 'app/onError';
import { showLoginPopup } from 'app/pages/user/login/showLoginPopup';
import type { NavigationAction } from './actions';
import { loadEntry } from './entryLoading';
import { needsLogin } from './loginRoutes';
import { createNavigation, type Navigation } from './navigation';
import { routerReducer } from './routerReducer';
import { getCurrentScreen } from './state';

const PROFILE_DELAY_MS = 500;

/** The app's one road from screen to screen: the login gate, the change itself and the new screen's first data. */
export function createNavigator(store: AppStore): Navigation {
  const apply = (action: NavigationAction): boolean => {
    const before = store.getState().router;
    void store.dispatch(action);
    const { router } = store.getState();
    const applied = router !== before;
    if (applied && action.type !== 'Navigation/BACK') loadEntry(store.dispatch, getCurrentScreen(router));
    return applied;
  };

  const applyWithLogin = async (action: NavigationAction, target: ReturnType<typeof getCurrentScreen>) => {
    const { key } = getCurrentScreen(store.getState().router);
    /** Whoever moved on while the server was asked is neither pulled back nor told anything. */
    const hasMovedOn = () => getCurrentScreen(store.getState().router).key !== key;
    try {
      const { body: user } = await checkUserIsLogin();
      if (hasMovedOn()) return false;
      if (target.routeName !== 'OldBindMobile') {
        setTimeout(() => void store.dispatch({ type: 'user/getUserLevel' }), PROFILE_DELAY_MS);
      }
      void rememberBaseUser(user);
      return apply(action);
    } catch (failure) {
      if (hasMovedOn()) return false;
      const { routeName, params } = target;
      if ((failure as RequestError).status === 401) showLoginPopup({ navigation, routeName, params });
      else Toast.info(messageOf(failure));
      return false;
    }
  };

  const navigation: Navigation = createNavigation(async (action) => {
    if (action.type === 'Navigation/BACK') return apply(action);
    const target = getCurrentScreen(routerReducer(store.getState().router, action));
    return needsLogin(target.routeName) ? applyWithLogin(action, target) : apply(action);
  });
  return navigation;
}
