import { getContext, put } from 'redux-saga/effects';
import { CancelledError } from './action';
import type { SagaGenerator } from './model';

/**
 * Under which account an effect began. An effect and everything it puts share one record, so that the effects of a
 * login count as the new account's from the moment it changes the account.
 */
export interface EffectOrigin {
  account: number;
  /** Nobody has asked for it. */
  isBackgroundRefresh: boolean;
}

export const ORIGIN = Symbol('origin');
export const ACCOUNT_CHANGED = '@@account/changed';

let account = 0;

/** Changes with the account: what is drawn for one person isn't kept for the next. */
export const getAccount = () => account;

let isRenewal = false;

/** Runs what loads a screen anew by itself: when that fails, the screen stays and nobody is told. */
export function asBackgroundRefresh<Result>(renew: () => Result): Result {
  isRenewal = true;
  try {
    return renew();
  } finally {
    isRenewal = false;
  }
}

export const newOrigin = (): EffectOrigin => ({ account, isBackgroundRefresh: isRenewal });
export const isStale = (origin: EffectOrigin | undefined) =>
  origin !== undefined && origin.account !== account;

/** Wraps what is to run later: once the account has changed it does nothing. */
export function forThisAccount(run: () => void): () => void {
  const origin = newOrigin();
  return () => {
    if (!isStale(origin)) run();
  };
}

/** Empties what belongs to the account in every model; from here on the caller counts as the new account's. */
export function* changeAccount(): SagaGenerator {
  account += 1;
  const origin = (yield getContext('origin')) as EffectOrigin;
  origin.account = account;
  yield put({ type: ACCOUNT_CHANGED });
}

/** Whether an effect belongs to a renewal. */
export function* isInBackgroundRefresh(): SagaGenerator<boolean> {
  return ((yield getContext('origin')) as EffectOrigin).isBackgroundRefresh;
}

/** Ends an effect, quietly, when the account has changed since it began: what it learnt is another person's. */
export function* sameAccount(): SagaGenerator {
  if (isStale((yield getContext('origin')) as EffectOrigin)) throw new CancelledError();
}
