import type { NavigationAction } from 'app/core/navigation/actions';
import { needsLogin } from 'app/core/navigation/pages';
import {
  getCurrentScreen,
  isRouteOpen,
  isRouteSeen,
  type NavigationState,
  type StackRoute,
  type TabRoute,
} from 'app/core/navigation/state';
import { type EffectOrigin, isStale, newOrigin, ORIGIN } from 'app/core/store/account';
import type { ActionOf, Dispatch } from 'app/core/store/action';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { isTapping } from 'app/core/tap';
import type { RootState } from 'app/models/index';
import type { Middleware } from 'redux';
import { afterNavigation } from './afterNavigation';
import { decideNavigation } from './decideNavigation';
import { loadInitialData } from './initialData';
import { passLoginGate } from './loginGate';
import { createPause } from './pause';
import { routerReducer } from './routerReducer';

/** So long after a change of screen a second tap is dropped, and whatever else asks for the next one waits. */
const PAUSE_MS = 200;
/** The second of two quick taps comes no later. */
const STAND_MS = 300;

type Request = NavigationAction & { [ORIGIN]?: EffectOrigin };

const typeOf = (action: unknown) => (action as { type: string }).type;
const isRequest = (action: unknown): action is Request => typeOf(action).startsWith('Navigation/');
const isChange = (action: unknown): action is ActionOf<'router/apply'> => typeOf(action) === 'router/apply';

/**
 * The app's one road from screen to screen, whoever asks for the change: the right of way, the login gate, the change
 * and the new screen's first data. The dispatch answers whether the change was made.
 */
export const createNavigationMiddleware = (): Middleware => (api) => {
  const dispatch = api.dispatch as unknown as Dispatch;
  const getRouter = () => (api.getState() as RootState).router;
  const getScreenKey = () => getCurrentScreen(getRouter()).key;
  const pause = createPause(PAUSE_MS);
  const arrival = createPause(STAND_MS);

  /** The stack before the changes of this moment: a screen may close itself and open the next in one breath. */
  let former: NavigationState | undefined;
  const keepForAMoment = (router: NavigationState) => {
    if (former) return;
    former = router;
    setTimeout(() => {
      former = undefined;
    });
  };
  const isOpen = (key: string) =>
    isRouteOpen(getRouter(), key) || (former !== undefined && isRouteOpen(former, key));
  const isSeen = (key: string) =>
    isRouteSeen(getRouter(), key) || (former !== undefined && isRouteSeen(former, key));

  /** Of several taps that wait for the login check the newest counts; whoever moved on meanwhile stays there. */
  const passGate = (target: StackRoute | TabRoute, origin: EffectOrigin, isTap: boolean) => {
    const key = getScreenKey();
    const isNewestTap = isTap ? trackLatestRun('login gate') : () => true;
    // The check itself may find that the login has ended, which leaves a guest on the tab.
    const isOthers = () => isStale(origin) && (api.getState() as RootState).user.visitor !== 'guest';
    return passLoginGate(dispatch, target, () => getScreenKey() === key && isNewestTap() && !isOthers());
  };

  /** The new screen takes touches once a second tap is over and nothing slides any more. */
  const letStand = async () => {
    if (await arrival.begin()) dispatch({ type: 'router/success', payload: { isMoving: false } });
  };

  return (next) => {
    const apply = (change: ActionOf<'router/apply'>): boolean => {
      const before = getRouter();
      next(change);
      const after = getRouter();
      if (after === before) return false;
      const { type } = change.payload;
      keepForAMoment(before);
      if (type === 'Navigation/NAVIGATE' || type === 'Navigation/RESET') void pause.begin();
      if (type !== 'Navigation/SET_PARAMS') void letStand();
      afterNavigation(change.payload, before, after);
      return true;
    };

    const travel = async (request: Request): Promise<boolean> => {
      const { type, from, [ORIGIN]: origin = newOrigin() } = request;
      const isTap = isTapping();
      // A late answer doesn't open a screen over the one that the user has moved on to.
      const opensScreen = type === 'Navigation/NAVIGATE' || type === 'Navigation/RESET';
      const isLate = opensScreen && !isTap && from !== undefined && !isSeen(from);
      const way = () => {
        const isGone = isStale(origin) || isLate || (from !== undefined && !isOpen(from));
        return decideNavigation(type, { isPaused: pause.isOn(), isTap, isGone });
      };
      while (way() === 'wait') await pause.end();
      if (way() === 'drop') return false;

      const change = { type: 'router/apply', payload: request } as const;
      if (type === 'Navigation/BACK') return apply(change);
      const target = getCurrentScreen(routerReducer(getRouter(), request));
      if (needsLogin(target.routeName) && !(await passGate(target, origin, isTap))) return false;
      if (!apply(change)) return false;
      loadInitialData(dispatch, getCurrentScreen(getRouter()));
      return true;
    };

    return (action) => {
      if (isRequest(action)) return travel(action);
      return isChange(action) ? apply(action) : next(action);
    };
  };
};
