import { createScenario } from './createScenario';
import type { Phone } from './Phone';

const SHOPPER = '13800000001';

/** Changes the quantity of a cart line to 3, and leaves the keyboard open. */
async function typeQuantity(phone: Phone) {
  await phone.open('Cart');
  const fields = phone.screen.visible().filter(({ props }) => props.accessibilityLabel === '数量');
  phone.type(fields[1], '3');
  await phone.settled();
}

/** Differences between Android and browsers: the keyboard, and touches on disabled buttons. */
export const keyboardScenarios = {
  'hiding the keyboard with the back key applies the typed quantity': createScenario(
    'x3',
    async (phone) => {
      await typeQuantity(phone);
      await phone.back();
      await phone.press('全选');
      await phone.press('去结算');
    },
    SHOPPER,
  ),
  'a cart line can be tapped while the keyboard is open': createScenario(
    '立即购买',
    async (phone) => {
      await typeQuantity(phone);
      await phone.press('曜岑 欧式顶吸油烟机');
    },
    SHOPPER,
  ),
  'the login form says which field is missing': createScenario('请输入', async (phone) => {
    await phone.open('LoginInner');
    await phone.press('登录');
  }),
};
