import type {
  BackAction,
  NavigateAction,
  NavigationAction,
  ResetAction,
  SetParamsAction,
  StackChange,
} from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';
import { closeScreens, initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';

export interface RouterState extends NavigationState {
  /** Name and key of the top route. */
  currentRoute: string;
  currentRouteKey: string;
  /** The active tab. It doesn't change while another screen covers the tabs. */
  currentTab: string;
  isTabNav: boolean;
  /** Whether a screen transition is running. The new screen doesn't accept touches before it has ended. */
  isMoving: boolean;
}

type Fields<NavAction extends NavigationAction> = Omit<NavAction, 'type'>;

export interface RouterActions {
  /**
   * Changes the screen immediately, without the login check and without loading data for the new screen. For a normal
   * navigation, dispatch the payload itself.
   */
  'router/apply': Action<{ payload: StackChange }>;
  /** Closes all screens above the tabs, except for an open login form. */
  'router/closeScreens': Action;
  'router/success': Action<{ payload: Partial<RouterState> }>;
  'Navigation/NAVIGATE': Action<Fields<NavigateAction>, boolean>;
  'Navigation/BACK': Action<Fields<BackAction>, boolean>;
  'Navigation/RESET': Action<Fields<ResetAction>, boolean>;
  'Navigation/SET_PARAMS': Action<Fields<SetParamsAction>, boolean>;
}

type TransitionState = Pick<RouterState, 'currentTab' | 'isMoving'>;

function toRouterState(state: NavigationState, { currentTab, isMoving }: TransitionState): RouterState {
  const top = state.routes[state.index];
  const isTabNav = top.routeName === 'HomeNavigator';
  return {
    ...state,
    currentRoute: top.routeName,
    currentRouteKey: top.key,
    currentTab: isTabNav ? getCurrentScreen(state).routeName : currentTab,
    isTabNav,
    isMoving,
  };
}

export const router = createModel({
  namespace: 'router',
  state: toRouterState(initialNavigation, { currentTab: '', isMoving: false }),
  reducers: {
    apply(state, { payload }) {
      const next = routerReducer(state, payload);
      if (next === state) return state;
      const isMoving = state.isMoving || payload.type !== 'Navigation/SET_PARAMS';
      return toRouterState(next, { ...state, isMoving });
    },
    closeScreens: (state) => toRouterState(closeScreens(state), state),
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  keepOnAccountChange: 'all',
});
