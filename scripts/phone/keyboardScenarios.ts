import { createScenario } from './createScenario';
import type { Phone } from './Phone';

const SHOPPER = '13800000001';

/** Makes three pieces of the first line of the cart that can be bought; the keyboard stays up. */
async function typeQuantity(phone: Phone) {
  await phone.open('Cart');
  const fields = phone.screen.visible().filter(({ props }) => props.accessibilityLabel === '数量');
  phone.type(fields[1], '3');
  await phone.settled();
}

/** What Android's keyboard, and its buttons that are off, do otherwise than in a browser. */
export const keyboardScenarios = {
  'a typed quantity is ordered after the back key has hidden the keyboard': createScenario(
    'x3',
    async (phone) => {
      await typeQuantity(phone);
      await phone.back();
      await phone.press('全选');
      await phone.press('去结算');
    },
    SHOPPER,
  ),
  'the keyboard takes no tap from a line of the cart': createScenario(
    '立即购买',
    async (phone) => {
      await typeQuantity(phone);
      await phone.press('曜岑 欧式顶吸油烟机');
    },
    SHOPPER,
  ),
  'a login that lacks something says what': createScenario('请输入', async (phone) => {
    await phone.open('LoginInner');
    await phone.press('登录');
  }),
};
