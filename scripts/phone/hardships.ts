import { isCall } from 'mall/site';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import type { Line } from './device';
import { keyboardWalks } from './keyboardWalks';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const HOUR = 3_600_000;

/**
 * Somebody goes through all screens while every line breaks, on one phone before the answer and on another midway: both
 * must read the same, for half an answer is none.
 */
async function halfAnswers(script: string): Promise<string[]> {
  let isBroken = false;
  const lineThat = (cuts: boolean): Line => {
    return async ({ path }) => {
      if (!isBroken || !isCall(path.split('?')[0])) return 'whole';
      if (cuts) return 'cut';
      throw new Error('Connection reset');
    };
  };
  const now = Date.now();
  const phones = [
    await Phone.start(script, MEMBER, { now, line: lineThat(false) }),
    await Phone.start(script, MEMBER, { now, line: lineThat(true) }),
  ];
  isBroken = true;
  const faults = [];
  for (const route of allScreens) {
    const texts = [];
    for (const phone of phones) {
      await phone.open(route, exampleParams[route]);
      texts.push(phone.screen.text());
      await phone.open('Home');
    }
    const [none, half] = texts;
    if (none !== half) faults.push(`${route} reads "${half}" after half an answer, "${none}" after none`);
  }
  for (const phone of phones) await phone.end();
  return faults;
}

/** Whoever comes back after an hour goes on where they were, though a phone that wakes has no network at first. */
async function hourInPocket(script: string): Promise<string[]> {
  let isAwake = true;
  const line: Line = async () => {
    if (!isAwake) throw new Error('Unable to resolve host');
    return 'whole';
  };
  const phone = await Phone.start(script, MEMBER, { line });
  await phone.open('Item', { itemId: 10102 });
  isAwake = false;
  phone.sleep(HOUR);
  await phone.settled();
  isAwake = true;
  for (const label of ['加入购物车', '确定']) {
    const button = phone.screen.buttons().findLast((one) => one.label === label);
    if (!button) throw new Error(`The item has no "${label}"`);
    await phone.tap(button.view);
  }
  const text = phone.screen.text();
  await phone.end();
  return text.includes('加入购物车成功') ? [] : [`Nothing came into the cart: ${text.slice(-100)}`];
}

/** What phones go through and a browser doesn't. Each answers what went wrong. */
export const hardships = {
  'half an answer': halfAnswers,
  'an hour in the pocket': hourInPocket,
  ...keyboardWalks,
};
