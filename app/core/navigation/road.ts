import { isStale, newOrigin, ORIGIN, type Origin } from 'app/core/store/account';
import type { Dispatch } from 'app/core/store/action';
import type { RootState } from 'app/models';
import type { Middleware } from 'redux';
import type { NavigationAction } from './actions';
import { afterNavigation } from './afterNavigation';
import { loadEntry } from './entryLoading';
import { passLoginGate } from './loginGate';
import { needsLogin } from './loginRoutes';
import { routerReducer } from './routerReducer';
import { getCurrentScreen } from './state';

/** A second tap that navigates this soon after the first is dropped. */
const PAUSE_MS = 200;

type Request = NavigationAction & { [ORIGIN]?: Origin };

const isNavigation = (action: unknown): action is Request =>
  (action as { type: string }).type.startsWith('Navigation/');

/**
 * The app's one road from screen to screen, whoever asks for the change: the login gate, the change itself, what
 * follows it and the new screen's first data. The dispatch answers whether the change was made.
 */
export const createRoad = (): Middleware => (api) => {
  const dispatch = api.dispatch as unknown as Dispatch;
  const getRouter = () => (api.getState() as RootState).router;
  let isPaused = false;
  const pause = () => {
    isPaused = true;
    setTimeout(() => {
      isPaused = false;
    }, PAUSE_MS);
  };

  return (next) => {
    const apply = (action: NavigationAction): boolean => {
      if (isPaused && action.type !== 'Navigation/SET_PARAMS') return false;
      const before = getRouter();
      next({ type: 'router/apply', payload: action });
      const after = getRouter();
      if (after === before) return false;
      if (action.type === 'Navigation/NAVIGATE' || action.type === 'Navigation/RESET') pause();
      afterNavigation(action, before, after);
      if (action.type !== 'Navigation/BACK') loadEntry(dispatch, getCurrentScreen(after));
      return true;
    };

    const travel = async (action: Request): Promise<boolean> => {
      const origin = action[ORIGIN] ?? newOrigin();
      if (isStale(origin)) return false;
      if (action.type === 'Navigation/BACK') return apply(action);
      const target = getCurrentScreen(routerReducer(getRouter(), action));
      if (!needsLogin(target.routeName)) return apply(action);
      const { key } = getCurrentScreen(getRouter());
      const isStillWanted = () => getCurrentScreen(getRouter()).key === key && !isStale(origin);
      return (await passLoginGate(dispatch, target, isStillWanted)) && apply(action);
    };

    return (action) => (isNavigation(action) ? travel(action) : next(action));
  };
};
