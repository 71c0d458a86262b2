import type { RootState } from 'app/models';
import type { Middleware } from 'redux';
import type { NavigationAction } from './actions';
import { afterNavigation } from './afterNavigation';

/** A second tap that navigates this soon after the first is dropped. */
const PAUSE_MS = 200;

const done = Promise.resolve();

const isNavigation = (action: unknown): action is NavigationAction =>
  (action as { type: string }).type.startsWith('Navigation/');

/** Applies every navigation action to the `router` state, one at a time, and runs what follows a change of screen. */
export const createNavigationMiddleware = (): Middleware => (api) => {
  let isPaused = false;
  const pause = () => {
    isPaused = true;
    setTimeout(() => {
      isPaused = false;
    }, PAUSE_MS);
  };
  return (next) => (action) => {
    if (!isNavigation(action)) return next(action);
    if (isPaused && action.type !== 'Navigation/SET_PARAMS') return done;
    const before = (api.getState() as RootState).router;
    next({ type: 'router/apply', payload: action });
    const after = (api.getState() as RootState).router;
    if (after === before) return done;
    if (action.type === 'Navigation/NAVIGATE' || action.type === 'Navigation/RESET') pause();
    afterNavigation(action, before, after);
    return done;
  };
};
