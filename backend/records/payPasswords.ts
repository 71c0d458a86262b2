import { HttpError } from '../httpError';
import type { MallState } from '../state';
import { HOUR } from './seeded';
import { newPassword, walletOf } from './wallets';

const TRIES = 3;
const LOCKED_FOR = 2 * HOUR;

const LOCKED = '支付密码已锁定，请120分钟后重试';

/** What is wrong with a password that was typed. Three wrong ones lock it, and the right one then too. */
export function problemOfPassword(state: MallState, personId: number, typed: string): string | undefined {
  const { payPassword } = walletOf(state, personId);
  if (!payPassword) return '请先设置支付密码';
  if (payPassword.lockedUntil > state.now()) return LOCKED;
  if (typed === payPassword.digits) {
    payPassword.wrongTries = 0;
    return undefined;
  }
  payPassword.wrongTries += 1;
  const triesLeft = TRIES - payPassword.wrongTries;
  if (triesLeft > 0) return `支付密码错误，还可以输入${triesLeft}次`;
  Object.assign(payPassword, { wrongTries: 0, lockedUntil: state.now() + LOCKED_FOR });
  return LOCKED;
}

/** Whoever has shown their mobile phone sets a new one, which has all its tries. */
export function setPassword(state: MallState, personId: number, digits: string) {
  const wallet = walletOf(state, personId);
  if (!wallet.maySetPassword) throw new HttpError(400, '请先验证短信验证码');
  if (!/^\d{6}$/.test(digits)) throw new HttpError(400, '请输入6位数字');
  wallet.maySetPassword = false;
  wallet.payPassword = newPassword(digits);
}
