import type { Phone } from '../phone/Phone';
import { findReachable } from './findReachable';

/** Fills in and submits the login form. */
export async function logInOnPhone(phone: Phone, mobile: string) {
  phone.app.navigation.navigate('LoginInner');
  await phone.settled();
  for (const [label, text] of [
    [/手机/, mobile],
    [/验证码/, '123456'],
  ] as const) {
    const field = findReachable(phone).find((one) => one.isField && label.test(one.label));
    if (field) phone.type(field.view, text);
  }
  // The consent checkbox is covered by the keyboard, so a dialog asks for the consent.
  for (const word of [/^登录$/, /^同意并接受$/, /^登录$/]) {
    await phone.settled();
    const button = findReachable(phone).find(({ label, isField }) => !isField && word.test(label));
    if (button) phone.screen.touch(button.view);
  }
  await phone.settled();
}
