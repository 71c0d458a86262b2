import type { AppPage } from '../scripts/browser/AppPage';

export const AGREEMENT_TEXT = '您已阅读了解并同意';

/**
 * Logs in with an SMS code, starting on the screen that asks guests to log in. If the form is already open, call
 * `fillLoginForm`.
 */
export async function logInByCode(app: AppPage, mobile: string) {
  await app.tap('登录');
  await fillLoginForm(app, mobile);
}

export async function fillLoginForm(app: AppPage, mobile: string) {
  await app.type('手机号', mobile);
  await app.type('短信验证码', '123456');
  await app.tap(AGREEMENT_TEXT);
  await app.tap('登录');
}
