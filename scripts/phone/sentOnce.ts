import { exampleParams } from '../exampleParams';
import { visitorOf } from '../visitorOf';
import { addition, type Button, buttons, exchange, order } from './buttons';
import { PausedNetwork } from './PausedNetwork';
import { Phone } from './Phone';
import { walk } from './walk';

const SHOPPER = '13800000001';
const CALM_MS = 5000;

const nameOf = ({ route, steps }: Button) => [route, ...steps.slice(-1)].join(': ');

/** Opens the screen as anew and goes to the button; answers whether it was there to be pressed. */
async function press(phone: Phone, { route, params = exampleParams[route], steps }: Button) {
  await phone.open(route, structuredClone(params));
  try {
    for (const step of steps) {
      if (typeof step === 'string') await phone.press(step);
      else await phone.fill(...step);
    }
    return true;
  } catch {
    return false;
  }
}

/** Somebody leaves while the answer is on its way, comes back and does the same again: the mall has it once. */
async function pressAgain(script: string): Promise<string[]> {
  const faults: string[] = [];
  for (const visitor of new Set(buttons.map(({ route }) => visitorOf(route)))) {
    const line = new PausedNetwork();
    const phone = await Phone.start(script, visitor, { line: line.carry });
    for (const button of buttons.filter(({ route }) => visitorOf(route) === visitor)) {
      line.hold(button.call);
      const isThere = await press(phone, button);
      if (!isThere || line.done !== 1) faults.push(`${nameOf(button)} does nothing: ${phone.screen.text()}`);
      await phone.open('Home');
      await press(phone, button);
      if (line.done > 1) faults.push(`${nameOf(button)} does it twice for who leaves and comes back`);
      line.letGo();
      await phone.pass(CALM_MS);
      await phone.open('Home');
    }
    faults.push(...phone.takeFaults());
    await phone.end();
  }
  return faults;
}

/** What a button leads to while its answer for something else is on its way, or once that has come. */
function besideAnother(leadsTo: string, [first, second]: [Button, Button], hasCome = false) {
  const line = new PausedNetwork();
  const go = async (phone: Phone) => {
    line.hold(first.call);
    await press(phone, first);
    line.holdNoMore();
    await phone.open('Home');
    await press(phone, second);
    if (hasCome) line.letGo();
    await phone.settled();
  };
  return walk(leadsTo, go, SHOPPER, { line: line.carry });
}

export const sentOnce = {
  'a button that is pressed again before its answer': pressAgain,
  'an order beside one on its way': besideAnother('收银台', [order(1010201), order(1710101)]),
  'an order that has come through over the same goods': besideAnother(
    '去支付',
    [order(1010201), order(1010201)],
    true,
  ),
  'an exchange that has come through over another one': besideAnother(
    '刚才的兑换已经成功',
    [exchange(9030101), exchange(9030201)],
    true,
  ),
  'goods for the cart beside others on their way': besideAnother('加入购物车成功', [
    addition(10102),
    addition(17101),
  ]),
};
