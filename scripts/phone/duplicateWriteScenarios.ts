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

/** Opens the screen and presses the button. Resolves to false if the button can't be reached. */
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

/**
 * The user presses a button, leaves while the request is pending, comes back and presses it again. The backend must
 * execute the write only once.
 */
async function checkRepeatedPress(script: string): Promise<string[]> {
  const problems: string[] = [];
  for (const user of new Set(writeButtons.map(({ route }) => getTestUser(route)))) {
    const network = new PausedNetwork();
    const phone = await Phone.start(script, user, { network: network.deliver });
    for (const button of writeButtons.filter(({ route }) => getTestUser(route) === user)) {
      network.pause(button.call);
      const isThere = await press(phone, button);
      if (!isThere || network.executedCount !== 1)
        problems.push(
          `${nameOf(button)} sends ${network.executedCount} requests instead of one. The screen shows: ${phone.screen.text()}`,
        );
      await phone.open('Home');
      await press(phone, button);
      if (network.executedCount > 1)
        problems.push(`${nameOf(button)} is submitted twice if the user leaves and comes back`);
      network.release();
      await phone.advanceTime(IDLE_MS);
      await phone.open('Home');
    }
    problems.push(...phone.takeProblems());
    await phone.end();
  }
  return problems;
}

/**
 * The user presses a button while the request of another one is pending. If `hasResponse` is true, its response has
 * just arrived. Checks that the screen then shows `expectedText`.
 */
function checkSecondWrite(
  expectedText: string,
  [first, second]: [WriteButton, WriteButton],
  hasResponse = false,
) {
  const network = new PausedNetwork();
  const go = async (phone: Phone) => {
    network.pause(first.call);
    await press(phone, first);
    network.stopPausing();
    await phone.open('Home');
    await press(phone, second);
    if (hasResponse) network.release();
    await phone.settled();
  };
  return createScenario(expectedText, go, SHOPPER, { network: network.deliver });
}

export const duplicateWriteScenarios = {
  'a button that is pressed again before the response': checkRepeatedPress,
  'an order while another one is pending': checkSecondWrite('收银台', [
    createOrderButton(1010201),
    createOrderButton(1710101),
  ]),
  'an order for the same items as the last one': checkSecondWrite(
    '去支付',
    [createOrderButton(1010201), createOrderButton(1010201)],
    true,
  ),
  'an exchange right after another one': checkSecondWrite(
    '刚才的兑换已经成功',
    [createExchangeButton(9030101), createExchangeButton(9030201)],
    true,
  ),
  'adding an item to the cart while another one is being added': checkSecondWrite('加入购物车成功', [
    createAddToCartButton(10102),
    createAddToCartButton(17101),
  ]),
};
