import { forgetCookies } from 'mall/session';
import { isCall } from 'mall/site';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import type { Line } from './device';
import { keyboardWalks } from './keyboardWalks';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const HOUR = 3_600_000;

/** Goes through all screens on both phones, and names those that don't read the same. */
async function differences(phones: [Phone, Phone], prepare = () => {}): Promise<string[]> {
  const found = [];
  for (const route of allScreens) {
    prepare();
    const texts = [];
    for (const phone of phones) {
      await phone.open(route, exampleParams[route]);
      texts.push(phone.screen.text());
      await phone.open('Home');
    }
    const [right, wrong] = texts;
    if (right !== wrong) found.push(`${route} reads "${wrong}", not "${right}"`);
  }
  for (const phone of phones) await phone.end();
  return found;
}

/** Every line breaks, on one phone before the answer and on the other midway: half an answer is none. */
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
  const losing = await Phone.start(script, MEMBER, { now, line: lineThat(false) });
  const cutting = await Phone.start(script, MEMBER, { now, line: lineThat(true) });
  isBroken = true;
  return differences([losing, cutting]);
}

/** Before each screen both phones sleep. The mall lets go of one login meanwhile: then only the app's own token counts. */
async function hoursInPocket(script: string): Promise<string[]> {
  const now = Date.now();
  const kept = await Phone.start(script, MEMBER, { now });
  const forgotten = await Phone.start(script, MEMBER, { now });
  return differences([kept, forgotten], () => {
    forgetCookies(forgotten.books);
    for (const phone of [kept, forgotten]) phone.sleep(HOUR);
  });
}

/** The same, while a phone that wakes has no network at first. */
async function wakingOffline(script: string): Promise<string[]> {
  let isOnline = true;
  const line: Line = async () => {
    if (!isOnline) throw new Error('Unable to resolve host');
    return 'whole';
  };
  const phone = await Phone.start(script, MEMBER, { line });
  await phone.open('Item', { itemId: 10102 });
  isOnline = false;
  forgetCookies(phone.books);
  phone.sleep(HOUR);
  await phone.settled();
  isOnline = true;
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
  'hours in the pocket': hoursInPocket,
  'waking without a network': wakingOffline,
  ...keyboardWalks,
};
