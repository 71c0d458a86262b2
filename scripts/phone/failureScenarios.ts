import { isApiPath } from 'backend/serveWebApp';
import { expireSessionCookies } from 'backend/session';
import { allScreens } from '../crawl/screens';
import { exampleParams } from '../exampleParams';
import { crashScenarios } from './crashScenarios';
import { createCampaignPage } from './createCampaignPage';
import { createScenario } from './createScenario';
import type { NetworkDelivery } from './device';
import { duplicateWriteScenarios } from './duplicateWriteScenarios';
import { keyboardScenarios } from './keyboardScenarios';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const HOUR = 3_600_000;
const MINUTE = 60_000;
const ITEM = 10102;

async function putIntoCart(phone: Phone) {
  await phone.press('加入购物车');
  await phone.press('确定');
}
const ADDED_MESSAGE = '加入购物车成功';

/** Goes through all screens on both phones, and names those that don't read the same. */
async function findDifferences(phones: [Phone, Phone], prepare = () => {}): Promise<string[]> {
  const found = [];
  for (const route of allScreens) {
    prepare();
    const texts = [];
    for (const phone of phones) {
      await phone.openAsOnlyScreen(route, exampleParams[route]);
      texts.push(phone.screen.text());
    }
    const [right, wrong] = texts;
    if (right !== wrong) found.push(`${route} reads "${wrong}", not "${right}"`);
  }
  for (const phone of phones) await phone.end();
  return found;
}

/** Every line breaks, on one phone before the answer and on the other midway: half an answer is none. */
async function checkCutResponses(script: string): Promise<string[]> {
  let isBroken = false;
  const lineThat = (cuts: boolean): NetworkDelivery => {
    return async ({ path }) => {
      if (!isBroken || !isApiPath(path.split('?')[0])) return 'whole';
      if (cuts) return 'cut';
      throw new Error('Connection reset');
    };
  };
  const losing = await Phone.start(script, MEMBER, { network: lineThat(false) });
  const cutting = await Phone.start(script, MEMBER, { network: lineThat(true) });
  isBroken = true;
  return findDifferences([losing, cutting]);
}

const createNetwork =
  (isOnline: () => boolean): NetworkDelivery =>
  async () => {
    if (!isOnline()) throw new Error('Unable to resolve host');
    return 'whole';
  };

/** Before each screen both phones sleep. The mall lets go of one login meanwhile: then only the app's own token counts. */
async function checkLongSleep(script: string): Promise<string[]> {
  const kept = await Phone.start(script, MEMBER);
  const forgotten = await Phone.start(script, MEMBER);
  return findDifferences([kept, forgotten], () => {
    expireSessionCookies(forgotten.backendState);
    // A phone that restores its session loads the previous item again, which after midnight is another day's visit.
    forgotten.backendState.itemViews = [...kept.backendState.itemViews];
    for (const phone of [kept, forgotten]) phone.sleep(HOUR);
  });
}

/** The same, while a phone that wakes has no network at first. */
function checkWakingOffline(script: string): Promise<string[]> {
  let isOnline = true;
  const wake = async (phone: Phone) => {
    await phone.open('Item', { itemId: ITEM });
    isOnline = false;
    expireSessionCookies(phone.backendState);
    phone.sleep(HOUR);
    await phone.settled();
    isOnline = true;
    await putIntoCart(phone);
  };
  return createScenario(ADDED_MESSAGE, wake, MEMBER, { network: createNetwork(() => isOnline) })(script);
}

/** The home page that a start without a network hasn't got comes at the first return to its tab. */
function checkStartingOffline(script: string): Promise<string[]> {
  let isOnline = false;
  const comeBack = async (phone: Phone) => {
    isOnline = true;
    await phone.press('我');
    await phone.press('首页');
  };
  return createScenario('新品首发', comeBack, MEMBER, { network: createNetwork(() => isOnline) })(script);
}

/** The app loads its update after a minute, while somebody fills the cart. */
async function loadUpdate(phone: Phone) {
  const update = { version: '99.0', desc: '', apk: 'img.yaocen.example/app.apk', last: '' };
  phone.backendState.configuration['app.version.setting'] = JSON.stringify(update);
  await phone.app.store.dispatch({ type: 'system/appConfig' });
  await phone.advanceTime(MINUTE + 1000);
  await phone.open('Item', { itemId: ITEM });
  await putIntoCart(phone);
}

/** A guest fills the cart after having seen more pages than the storage holds. */
async function checkFullStorage(script: string): Promise<string[]> {
  const phone = await Phone.start(script);
  // The smaller ones fill the gaps that the larger ones leave.
  for (let bytes = 2 ** 22; bytes > 1; bytes /= 2) {
    phone.backendState.cmsPages.push(createCampaignPage(`/special_activity_page/${bytes}`, bytes));
    await phone.open('DesignPage', { pageSrc: String(bytes) });
  }
  await phone.open('Item', { itemId: ITEM });
  await putIntoCart(phone);
  const cart = phone.getStored('offlineCart') ?? '';
  await phone.end();
  return cart.includes(String(ITEM)) ? [] : ["The phone doesn't keep the guest's cart"];
}

async function checkFullDisk(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER, { isStorageFull: true });
  const faults = phone.takeFaults();
  if (!phone.screen.text()) faults.push('Nothing is shown');
  await phone.end();
  return faults;
}

async function checkClosedWindow(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER);
  await phone.open('Cashier', exampleParams.Cashier);
  phone.takeFaults();
  await phone.returnLate();
  await phone.end();
  return phone.takeFaults();
}

/** Both sides of an identity card are photographed and sent: nothing of them stays on the phone. */
async function checkIdentityPhotos(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER);
  await phone.open('AuthReal');
  for (const side of ['上传身份证人像面', '上传身份证国徽面']) {
    await phone.press(side);
    await phone.press('拍摄');
  }
  const sent = phone.screen.buttons().filter(({ label }) => label === '删除图片').length;
  const { copies } = phone;
  await phone.end();
  return [...(sent === 2 ? [] : [`${sent} sides have been sent`]), ...copies.map((copy) => `${copy} stays`)];
}

/** What phones go through and a browser doesn't. Each answers what went wrong. */
export const failureScenarios = {
  'half an answer': checkCutResponses,
  'hours in the pocket': checkLongSleep,
  'waking without a network': checkWakingOffline,
  'a start without a network': checkStartingOffline,
  'an update that loads': createScenario(ADDED_MESSAGE, loadUpdate, MEMBER),
  'a full storage': checkFullStorage,
  'a full disk': checkFullDisk,
  'a window that Android has ended': checkClosedWindow,
  'photos of an identity card': checkIdentityPhotos,
  ...crashScenarios,
  ...keyboardScenarios,
  ...duplicateWriteScenarios,
};
