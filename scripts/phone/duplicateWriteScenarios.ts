import { exampleParams } from '../exampleParams';
import { getTestUser } from '../getTestUser';
import { createScenario } from './createScenario';
import { PausedNetwork } from './PausedNetwork';
import { Phone } from './Phone';
import {
  createAddToCartButton,
  createExchangeButton,
  createOrderButton,
  type WriteButton,
  writeButtons,
} from './writeButtons';

const SHOPPER = '13800000001';
const IDLE_MS = 5000;

const nameOf = ({ route, steps }: WriteButton) => [route, ...steps.slice(-1)].join(': ');

/** Opens the screen as anew and goes to the button; answers whether it was there to be pressed. */
async function press(phone: Phone, { route, params = exampleParams[route], steps }: WriteButton) {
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
async function checkRepeatedPress(script: string): Promise<string[]> {
  const faults: string[] = [];
  for (const user of new Set(writeButtons.map(({ route }) => getTestUser(route)))) {
    const line = new PausedNetwork();
    const phone = await Phone.start(script, user, { network: line.deliver });
    for (const button of writeButtons.filter(({ route }) => getTestUser(route) === user)) {
      line.pause(button.call);
      const isThere = await press(phone, button);
      if (!isThere || line.executedCount !== 1)
        faults.push(`${nameOf(button)} does nothing: ${phone.screen.text()}`);
      await phone.open('Home');
      await press(phone, button);
      if (line.executedCount > 1)
        faults.push(`${nameOf(button)} does it twice for who leaves and comes back`);
      line.release();
      await phone.advanceTime(IDLE_MS);
      await phone.open('Home');
    }
    faults.push(...phone.takeFaults());
    await phone.end();
  }
  return faults;
}

/** What a button leads to while its answer for something else is on its way, or once that has come. */
function checkSecondWrite(leadsTo: string, [first, second]: [WriteButton, WriteButton], hasCome = false) {
  const line = new PausedNetwork();
  const go = async (phone: Phone) => {
    line.pause(first.call);
    await press(phone, first);
    line.stopPausing();
    await phone.open('Home');
    await press(phone, second);
    if (hasCome) line.release();
    await phone.settled();
  };
  return createScenario(leadsTo, go, SHOPPER, { network: line.deliver });
}

export const duplicateWriteScenarios = {
  'a button that is pressed again before its answer': checkRepeatedPress,
  'an order beside one on its way': checkSecondWrite('收银台', [
    createOrderButton(1010201),
    createOrderButton(1710101),
  ]),
  'an order that has come through over the same goods': checkSecondWrite(
    '去支付',
    [createOrderButton(1010201), createOrderButton(1010201)],
    true,
  ),
  'an exchange that has come through over another one': checkSecondWrite(
    '刚才的兑换已经成功',
    [createExchangeButton(9030101), createExchangeButton(9030201)],
    true,
  ),
  'goods for the cart beside others on their way': checkSecondWrite('加入购物车成功', [
    createAddToCartButton(10102),
    createAddToCartButton(17101),
  ]),
};
