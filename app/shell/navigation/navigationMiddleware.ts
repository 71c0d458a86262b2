import type { NavigationAction } from 'app/core/navigation/actions';
import { needsLogin } from 'app/core/navigation/pageRegistry';
import {
  getCurrentScreen,
  isRouteOpen,
  isRouteVisible,
  type NavigationState,
  type StackRoute,
  type TabRoute,
} from 'app/core/navigation/state';
import type { ActionOf, Dispatch } from 'app/core/store/action';
import { createOrigin, type EffectOrigin, isStale, ORIGIN } from 'app/core/store/effectOrigin';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { isHandlingTap } from 'app/core/tap';
import type { RootState } from 'app/models/index';
import type { Middleware } from 'redux';
import { afterNavigation } from './afterNavigation';
import { decideNavigation } from './decideNavigation';
import { loadInitialData } from './initialData';
import { checkLoginGate } from './loginGate';
import { routerReducer } from './routerReducer';
import { createTransitionPause } from './transitionPause';

/**
 * The pause after each navigation. Taps during the pause are ignored, and the app's own navigation waits until it is
 * over.
 */
const NAVIGATION_PAUSE_MS = 200;
/** How long a new screen ignores touches. The second tap of a double tap comes within this time. */
const TOUCH_BLOCK_MS = 300;

type Request = NavigationAction & { [ORIGIN]?: EffectOrigin };

const typeOf = (action: unknown) => (action as { type: string }).type;
const isRequest = (action: unknown): action is Request => typeOf(action).startsWith('Navigation/');
const isChange = (action: unknown): action is ActionOf<'router/apply'> => typeOf(action) === 'router/apply';

/**
 * Handles every navigation in the app: ignores double taps, checks the login, changes the stack and loads the initial
 * data of the new screen. `dispatch` resolves to whether the stack has changed.
 */
export const createNavigationMiddleware = (): Middleware => (api) => {
  const dispatch = api.dispatch as unknown as Dispatch;
  const getRouter = () => (api.getState() as RootState).router;
  const getScreenKey = () => getCurrentScreen(getRouter()).key;
  const pause = createTransitionPause(NAVIGATION_PAUSE_MS);
  const touchBlock = createTransitionPause(TOUCH_BLOCK_MS);

  /**
   * The stack before the first navigation in the current tick. Its screens may still navigate, so that a screen can
   * close itself and immediately open the next one.
   */
  let previousRouter: NavigationState | undefined;
  const rememberPreviousRouter = (router: NavigationState) => {
    if (previousRouter) return;
    previousRouter = router;
    setTimeout(() => {
      previousRouter = undefined;
    });
  };
  const isOpen = (key: string) =>
    isRouteOpen(getRouter(), key) || (previousRouter !== undefined && isRouteOpen(previousRouter, key));
  const isVisible = (key: string) =>
    isRouteVisible(getRouter(), key) || (previousRouter !== undefined && isRouteVisible(previousRouter, key));

  /**
   * Checks the login for a screen that needs one. The screen opens only if the user hasn't moved on in the meantime. If
   * several taps wait for the check, only the latest one counts.
   */
  const checkLogin = (target: StackRoute | TabRoute, origin: EffectOrigin, isTap: boolean) => {
    const key = getScreenKey();
    const isNewestTap = isTap ? trackLatestRun('login gate') : () => true;
    // The check may find that the session has expired. This also changes the account, but the user should still get the
    // login form.
    const isFromOtherAccount = () =>
      isStale(origin) && (api.getState() as RootState).user.authStatus !== 'guest';
    return checkLoginGate(
      dispatch,
      target,
      () => getScreenKey() === key && isNewestTap() && !isFromOtherAccount(),
    );
  };

  /** Unblocks touches once a double tap and the transition are over. */
  const allowTouches = async () => {
    if (await touchBlock.start()) dispatch({ type: 'router/success', payload: { isMoving: false } });
  };

  return (next) => {
    const apply = (change: ActionOf<'router/apply'>): boolean => {
      const before = getRouter();
      next(change);
      const after = getRouter();
      if (after === before) return false;
      const { type } = change.payload;
      rememberPreviousRouter(before);
      if (type === 'Navigation/NAVIGATE' || type === 'Navigation/RESET') void pause.start();
      if (type !== 'Navigation/SET_PARAMS') void allowTouches();
      afterNavigation(change.payload, before, after);
      return true;
    };

    const navigate = async (request: Request): Promise<boolean> => {
      const { type, from, [ORIGIN]: origin = createOrigin() } = request;
      const isTap = isHandlingTap();
      // For example, a late response must not open a screen on top of the one that the user has moved on to.
      const opensScreen = type === 'Navigation/NAVIGATE' || type === 'Navigation/RESET';
      const isLate = opensScreen && !isTap && from !== undefined && !isVisible(from);
      const decide = () => {
        const isSourceClosed = isStale(origin) || isLate || (from !== undefined && !isOpen(from));
        return decideNavigation(type, { isPaused: pause.isActive(), isTap, isSourceClosed });
      };
      while (decide() === 'wait') await pause.untilOver();
      if (decide() === 'drop') return false;

      const change = { type: 'router/apply', payload: request } as const;
      if (type === 'Navigation/BACK') return apply(change);
      const target = getCurrentScreen(routerReducer(getRouter(), request));
      if (needsLogin(target.routeName) && !(await checkLogin(target, origin, isTap))) return false;
      if (!apply(change)) return false;
      loadInitialData(dispatch, getCurrentScreen(getRouter()));
      return true;
    };

    return (action) => {
      if (isRequest(action)) return navigate(action);
      return isChange(action) ? apply(action) : next(action);
    };
  };
};
