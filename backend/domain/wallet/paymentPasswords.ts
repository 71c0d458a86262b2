import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { HOUR } from '../seededRandom';
import { createPaymentPassword, requireWallet } from './wallets';

const MAX_ATTEMPTS = 3;
const LOCK_DURATION = 2 * HOUR;

const LOCKED_MESSAGE = '支付密码已锁定，请120分钟后重试';

/**
 * Checks the payment password, and returns an error message or undefined. After three wrong passwords, even the correct
 * one is rejected for two hours.
 */
export function getPasswordError(state: BackendState, personId: number, typed: string): string | undefined {
  const { payPassword } = requireWallet(state, personId);
  if (!payPassword) return '请先设置支付密码';
  if (payPassword.lockedUntil > state.now()) return LOCKED_MESSAGE;
  if (typed === payPassword.digits) {
    payPassword.wrongTries = 0;
    return undefined;
  }
  payPassword.wrongTries += 1;
  const triesLeft = MAX_ATTEMPTS - payPassword.wrongTries;
  if (triesLeft > 0) return `支付密码错误，还可以输入${triesLeft}次`;
  Object.assign(payPassword, { wrongTries: 0, lockedUntil: state.now() + LOCK_DURATION });
  return LOCKED_MESSAGE;
}

/** Sets a new payment password after the user has verified their mobile number. It also ends a lock. */
export function setPaymentPassword(state: BackendState, personId: number, digits: string) {
  const wallet = requireWallet(state, personId);
  if (!wallet.canSetPassword) throw new HttpError(400, '请先验证短信验证码');
  if (!/^\d{6}$/.test(digits)) throw new HttpError(400, '请输入6位数字');
  wallet.canSetPassword = false;
  wallet.payPassword = createPaymentPassword(digits);
}
