import { getContext, put } from 'redux-saga/effects';
import { Dropped } from './action';
import type { EffectRun } from './model';

/**
 * Under which account an effect began. An effect and everything it puts share one record, so that the effects of a
 * login count as the new account's from the moment it changes the account.
 */
export interface Origin {
  account: number;
  /** Nobody has asked for it. */
  isRenewal: boolean;
}

export const ORIGIN = Symbol('origin');
export const ACCOUNT_CHANGED = '@@account/changed';

let account = 0;

/** Changes with the account: what is drawn for one person isn't kept for the next. */
export const getAccount = () => account;

let isRenewal = false;

/** Runs what loads a screen anew by itself: when that fails, the screen stays and nobody is told. */
export function asRenewal<Result>(renew: () => Result): Result {
  isRenewal = true;
  try {
    return renew();
  } finally {
    isRenewal = false;
  }
}

export const newOrigin = (): Origin => ({ account, isRenewal });
export const isStale = (origin: Origin | undefined) => origin !== undefined && origin.account !== account;

/** Wraps what is to run later: once the account has changed it does nothing. */
export function forThisAccount(run: () => void): () => void {
  const origin = newOrigin();
  return () => {
    if (!isStale(origin)) run();
  };
}

/** Empties what belongs to the account in every model; from here on the caller counts as the new account's. */
export function* changeAccount(): EffectRun {
  account += 1;
  const origin = (yield getContext('origin')) as Origin;
  origin.account = account;
  yield put({ type: ACCOUNT_CHANGED });
}

/** Whether an effect belongs to a renewal. */
export function* isOfRenewal(): EffectRun<boolean> {
  return ((yield getContext('origin')) as Origin).isRenewal;
}

/** Ends an effect, quietly, when the account has changed since it began: what it learnt is another person's. */
export function* sameAccount(): EffectRun {
  if (isStale((yield getContext('origin')) as Origin)) throw new Dropped();
}
