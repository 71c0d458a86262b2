import { parseJson } from 'app/core/parse';
import { onOtherTabsChange } from './otherTabs';
import { secureStorage } from './secureStorage';
import { simpleStorage } from './simpleStorage';

/**
 * What the app keeps on the device, and whose it is: what is the person's goes with their login. The sharer's id may be
 * their own.
 */
const owners = {
  accessToken: 'person',
  baseUser: 'person',
  regionId: 'device',
  shopIdToken: 'device',
  'quorvil-deviceId': 'device',
  deviceToken: 'device',
  appVersions: 'device',
  loginGuideImgStore: 'device',
  isShowHomeAgreement: 'device',
  isNotFirstLogin: 'device',
  useNetworkAgree: 'device',
  shareId: 'person',
  isCsd: 'device',
  signHeight: 'person',
  expressTop: 'person',
  payments: 'person',
  showAppDownload: 'device',
  offlineCart: 'device',
  unsettled: 'device',
  cartSelectedId: 'person',
  ORDERSEARCHKEK: 'person',
  localOverdueTimes: 'device',
  designPages: 'device',
  pageEndings: 'device',
} as const satisfies Record<string, 'person' | 'device'>;

export type StoreKey = keyof typeof owners;

const personalKeys = (Object.keys(owners) as StoreKey[]).filter((key) => owners[key] === 'person');

/** The login's key lies in the device's secure store. */
const storageOf = (key: StoreKey) => (key === 'accessToken' ? secureStorage : simpleStorage);

/** These hold a text or a number. A record under the same name is from an earlier edition and counts as no value. */
const plainKeys: readonly StoreKey[] = [
  'shopIdToken',
  'quorvil-deviceId',
  'deviceToken',
  'loginGuideImgStore',
  'shareId',
  'isCsd',
];
const isReadable = (key: StoreKey, text: string) => !plainKeys.includes(key) || !/^[{[]/.test(text);

const cache = new Map<string, string>();
onOtherTabsChange((key, text) => cache.has(key) && cache.set(key, text));

async function readText(key: StoreKey): Promise<string> {
  const cached = cache.get(key);
  if (cached !== undefined) return cached;
  const text = (await storageOf(key).getItem(key)) ?? '';
  // A write that happened meanwhile is the newer one.
  if (!cache.has(key)) cache.set(key, isReadable(key, text) ? text : '');
  return cache.get(key) ?? '';
}

/** What a full or broken device doesn't keep holds until the app ends; nothing else fails for it. */
const report = (failure: unknown) => console.error('The device keeps nothing', failure);

/** What counts already is there at once. Nobody waits for the secure store, which takes its time and keeps the order. */
async function keep(key: StoreKey, work: Promise<unknown>) {
  const kept = work.catch(report);
  if (storageOf(key) !== secureStorage) await kept;
}

export async function setStore(key: StoreKey, value: unknown = ''): Promise<void> {
  const text = JSON.stringify(value);
  cache.set(key, text);
  await keep(key, storageOf(key).setItem(key, text));
}

/** The stored value; the empty text when there is none or the device can't read it. */
export async function getStore<Value = string>(key: StoreKey): Promise<Value | ''> {
  try {
    const text = await readText(key);
    return text === '' ? '' : JSON.parse(text);
  } catch {
    return '';
  }
}

/** As `getStore`, at once; undefined while the device hasn't told the value. */
export const peekStore = <Value = string>(key: StoreKey): Value | '' | undefined =>
  cache.has(key) ? (parseJson<Value>(cache.get(key)) ?? '') : undefined;

/** As `getStore`; a stored text that is JSON is read once more. */
export async function getParsedStore<Value>(key: StoreKey): Promise<Value | ''> {
  const value = await getStore<unknown>(key);
  if (typeof value !== 'string') return value as Value;
  try {
    return JSON.parse(value);
  } catch {
    return value as Value;
  }
}

export async function clearStore(key: StoreKey): Promise<void> {
  cache.set(key, '');
  await keep(key, storageOf(key).removeItem(key));
}

/** Changes what is stored in one step: of two changes at the same time neither is lost. */
export async function changeStore<Value>(key: StoreKey, edit: (value: Value | '') => Value | '') {
  await getStore(key);
  const value = edit(peekStore<Value>(key) || '');
  await (value === '' ? clearStore(key) : setStore(key, value));
}

export const clearPersonalStore = () => Promise.all(personalKeys.map(clearStore));
