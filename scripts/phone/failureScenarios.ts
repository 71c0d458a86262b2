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

/** Opens all screens on both phones, and returns those that don't show the same. */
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
    if (right !== wrong) found.push(`${route} shows "${wrong}" instead of "${right}"`);
  }
  for (const phone of phones) await phone.end();
  return found;
}

/** On one phone the connection breaks before each response, on the other in the middle. Both must show the same. */
async function checkCutResponses(script: string): Promise<string[]> {
  let isBroken = false;
  const createBrokenNetwork = (isCutOff: boolean): NetworkDelivery => {
    return async ({ path }) => {
      if (!isBroken || !isApiPath(path.split('?')[0])) return 'whole';
      if (isCutOff) return 'cut';
      throw new Error('Connection reset');
    };
  };
  const offlinePhone = await Phone.start(script, MEMBER, { network: createBrokenNetwork(false) });
  const cutOffPhone = await Phone.start(script, MEMBER, { network: createBrokenNetwork(true) });
  isBroken = true;
  return findDifferences([offlinePhone, cutOffPhone]);
}

const createNetwork =
  (isOnline: () => boolean): NetworkDelivery =>
  async () => {
    if (!isOnline()) throw new Error('Unable to resolve host');
    return 'whole';
  };

/**
 * Both phones sleep for an hour before each screen. On one of them the session has expired, so the app has to restore
 * it with the access token. Both must show the same.
 */
async function checkLongSleep(script: string): Promise<string[]> {
  const loggedInPhone = await Phone.start(script, MEMBER);
  const expiredPhone = await Phone.start(script, MEMBER);
  return findDifferences([loggedInPhone, expiredPhone], () => {
    expireSessionCookies(expiredPhone.backendState);
    // Restoring the session loads the last item again. After midnight this adds another entry to the browsing history,
    // so copy the other phone's history.
    expiredPhone.backendState.itemViews = [...loggedInPhone.backendState.itemViews];
    for (const phone of [loggedInPhone, expiredPhone]) phone.sleep(HOUR);
  });
}

/**
 * The session has expired while the phone was asleep, and there is no connection when it wakes up. The user must still
 * be able to add an item to the cart later.
 */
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

/** The app starts without a connection. The home page must load when the user returns to its tab. */
function checkStartingOffline(script: string): Promise<string[]> {
  let isOnline = false;
  const comeBack = async (phone: Phone) => {
    isOnline = true;
    await phone.press('我');
    await phone.press('首页');
  };
  return createScenario('新品首发', comeBack, MEMBER, { network: createNetwork(() => isOnline) })(script);
}

/** The app downloads an update in the background. The user must be able to add an item to the cart in the meantime. */
async function loadUpdate(phone: Phone) {
  const update = { version: '99.0', desc: '', apk: 'img.yaocen.example/app.apk', last: '' };
  phone.backendState.configuration['app.version.setting'] = JSON.stringify(update);
  await phone.app.store.dispatch({ type: 'system/appConfig' });
  await phone.advanceTime(MINUTE + 1000);
  await phone.open('Item', { itemId: ITEM });
  await putIntoCart(phone);
}

/** A guest opens so many campaign pages that their cache fills the storage. The cart must still be stored. */
async function checkFullStorage(script: string): Promise<string[]> {
  const phone = await Phone.start(script);
  // Start with a large page. The smaller ones then fill the remaining space.
  for (let bytes = 2 ** 22; bytes > 1; bytes /= 2) {
    phone.backendState.cmsPages.push(createCampaignPage(`/special_activity_page/${bytes}`, bytes));
    await phone.open('DesignPage', { pageSrc: String(bytes) });
  }
  await phone.open('Item', { itemId: ITEM });
  await putIntoCart(phone);
  const cart = phone.getStored('offlineCart') ?? '';
  await phone.end();
  return cart.includes(String(ITEM)) ? [] : ["The guest's cart isn't stored"];
}

async function checkFullDisk(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER, { isStorageFull: true });
  const problems = phone.takeProblems();
  if (!phone.screen.text()) problems.push('The app shows nothing');
  await phone.end();
  return problems;
}

async function checkClosedWindow(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER);
  await phone.open('Cashier', exampleParams.Cashier);
  phone.takeProblems();
  await phone.returnLate();
  await phone.end();
  return phone.takeProblems();
}

/** The user takes photos of both sides of an identity card. After the upload, no copies may remain on the phone. */
async function checkIdentityPhotos(script: string): Promise<string[]> {
  const phone = await Phone.start(script, MEMBER);
  await phone.open('AuthReal');
  for (const side of ['上传身份证人像面', '上传身份证国徽面']) {
    await phone.press(side);
    await phone.press('拍摄');
  }
  const sent = phone.screen.buttons().filter(({ label }) => label === '删除图片').length;
  const { cachedImages } = phone;
  await phone.end();
  return [
    ...(sent === 2 ? [] : [`${sent} photos were uploaded instead of 2`]),
    ...cachedImages.map((copy) => `${copy} is still on the phone`),
  ];
}

/** Failures that happen only on phones. Each scenario returns the problems. */
export const failureScenarios = {
  'responses that are cut off': checkCutResponses,
  'an hour of sleep': checkLongSleep,
  'waking up offline': checkWakingOffline,
  'starting offline': checkStartingOffline,
  'an update that downloads in the background': createScenario(ADDED_MESSAGE, loadUpdate, MEMBER),
  'a full AsyncStorage': checkFullStorage,
  'a full disk': checkFullDisk,
  'a window that Android has destroyed': checkClosedWindow,
  'photos of an identity card': checkIdentityPhotos,
  ...crashScenarios,
  ...keyboardScenarios,
  ...duplicateWriteScenarios,
};
