/*
 * Checks for the login that return nothing on success and otherwise throw a 400 `HttpError` with a
 * message.
 */
import { HttpError } from '../../httpError';
import { CAPTCHA, type Person, SMS_CODE } from './people';

export function checkCaptcha(typed: string | undefined) {
  // Upper case is accepted too. Missing and empty input both get the request to enter a captcha.
  if (typed?.toLowerCase() !== CAPTCHA)
    throw new HttpError(400, typed ? '图形验证码错误' : '请输入图形验证码');
}

export function checkSmsCode(typed: string) {
  if (typed !== SMS_CODE) throw new HttpError(400, '短信验证码错误');
}

/** Rejects the login of former employees and locked accounts. */
export function assertAccountOpen({ state }: Person) {
  if (state === 'resigned') throw new HttpError(400, '用户已离职');
  if (state === 'locked') throw new HttpError(400, '账号已锁定，请联系客服');
}
