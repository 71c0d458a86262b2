import { getContext, put } from 'redux-saga/effects';
import { CancelledError, type Dispatch } from './action';
import type { SagaGenerator } from './model';

/**
 * Identifies the account for which an effect runs, so that late results for the previous user can be ignored. The
 * effect passes this object on to everything that it dispatches. `changeAccount` updates it, because a login may first
 * clear the previous user's data and then go on for the new user.
 */
export interface EffectOrigin {
  account: number;
  /** The app started this itself, for example to refresh a screen, so errors aren't shown to the user. */
  isBackgroundRefresh: boolean;
}

export const ORIGIN = Symbol('origin');
export const ACCOUNT_CHANGED = '@@account/changed';

let account = 0;

/**
 * Returns a number that increases each time a user's data is cleared, for example at logout. Use it as a component's
 * `key` to reset its state for the next user.
 */
export const getAccountVersion = () => account;

let isRefreshing = false;

/**
 * Marks every dispatch and request that starts inside `refetch` as a background refresh. If one fails, the screen stays
 * as it is and the user sees no error.
 *
 * Note: works only up to the first `await`.
 */
export function asBackgroundRefresh<Result>(refetch: () => Result): Result {
  isRefreshing = true;
  try {
    return refetch();
  } finally {
    isRefreshing = false;
  }
}

export const createOrigin = (): EffectOrigin => ({ account, isBackgroundRefresh: isRefreshing });
export const isStale = (origin: EffectOrigin | undefined) =>
  origin !== undefined && origin.account !== account;

/** Wraps a callback that runs later, for example in a timer. It does nothing if the account has changed by then. */
export function bindToAccount(run: () => void): () => void {
  const origin = createOrigin();
  return () => {
    if (!isStale(origin)) run();
  };
}

/**
 * Wraps `dispatch` for a screen of the current account. Once the account has changed, its actions are marked as stale, so
 * that they send and change nothing for the next user, for example after a slow upload. Navigation isn't affected,
 * because `navigationMiddleware.ts` has its own checks.
 */
export const bindDispatchToAccount = (dispatch: Dispatch): Dispatch => {
  const origin = createOrigin();
  return (action) => {
    const isLate = isStale(origin) && !action.type.startsWith('Navigation/');
    return dispatch(isLate ? { ...action, [ORIGIN]: origin } : action);
  };
};

/**
 * Resets all models, except for `keepOnAccountChange` fields. From then on, the calling effect runs for the new
 * account.
 */
export function* changeAccount(): SagaGenerator {
  account += 1;
  const origin = (yield getContext('origin')) as EffectOrigin;
  origin.account = account;
  yield put({ type: ACCOUNT_CHANGED });
}

/** Whether the current effect is part of a background refresh. */
export function* isInBackgroundRefresh(): SagaGenerator<boolean> {
  return ((yield getContext('origin')) as EffectOrigin).isBackgroundRefresh;
}

/**
 * Cancels the current effect if the account has changed since it started. Call this after a request, before doing
 * something that the next user would notice, for example storing the response on the device.
 */
export function* cancelIfAccountChanged(): SagaGenerator {
  if (isStale((yield getContext('origin')) as EffectOrigin)) throw new CancelledError();
}
