import { parseJson } from 'app/core/parse';
import { onOtherTabsChange } from './otherTabs';
import { secureStorage } from './secureStorage';
import { simpleStorage } from './simpleStorage';

/**
 * All keys that the app stores on the device, and whether their value belongs to the user or to the device. The user's
 * values are deleted at logout. `shareId` is one of them, because it may be the user's own ID.
 */
const owners = {
  accessToken: 'user',
  baseUser: 'user',
  regionId: 'device',
  shopIdToken: 'device',
  'quorvil-deviceId': 'device',
  deviceToken: 'device',
  appVersions: 'device',
  loginGuideImgStore: 'device',
  isShowHomeAgreement: 'device',
  isNotFirstLogin: 'device',
  useNetworkAgree: 'device',
  shareId: 'user',
  isCsd: 'device',
  signHeight: 'user',
  expressTop: 'user',
  payments: 'user',
  showAppDownload: 'device',
  offlineCart: 'device',
  unsettled: 'device',
  cartSelectedId: 'user',
  ORDERSEARCHKEK: 'user',
  localOverdueTimes: 'device',
  designPages: 'device',
  pageEndings: 'device',
} as const satisfies Record<string, 'user' | 'device'>;

export type StoreKey = keyof typeof owners;

const userKeys = (Object.keys(owners) as StoreKey[]).filter((key) => owners[key] === 'user');

/** The access token is stored in the device's secure storage. */
const storageOf = (key: StoreKey) => (key === 'accessToken' ? secureStorage : simpleStorage);

/** Keys that hold a string or number. Older versions may have stored an object or array there, which is ignored. */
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
  // Don't replace a value that was written in the meantime.
  if (!cache.has(key)) cache.set(key, isReadable(key, text) ? text : '');
  return cache.get(key) ?? '';
}

/** A failed write is only logged, because the cache keeps the value until the app is closed. */
const logFailure = (failure: unknown) => console.error("Couldn't write to the device's storage", failure);

/**
 * Waits for a write to finish, except in the secure storage, which is slow. There, writes finish in the background in
 * the order in which they were started, and the cache already has the new value.
 */
async function settleWrite(key: StoreKey, write: Promise<unknown>) {
  const settled = write.catch(logFailure);
  if (storageOf(key) !== secureStorage) await settled;
}

export async function setStore(key: StoreKey, value: unknown = ''): Promise<void> {
  const text = JSON.stringify(value);
  cache.set(key, text);
  await settleWrite(key, storageOf(key).setItem(key, text));
}

/** Returns the stored value, or '' if there is none or the device can't read it. */
export async function getStore<Value = string>(key: StoreKey): Promise<Value | ''> {
  try {
    const text = await readText(key);
    return text === '' ? '' : JSON.parse(text);
  } catch {
    return '';
  }
}

/** Like `getStore`, but synchronous. Returns undefined if the value hasn't been read from the device yet. */
export const peekStore = <Value = string>(key: StoreKey): Value | '' | undefined =>
  cache.has(key) ? (parseJson<Value>(cache.get(key)) ?? '') : undefined;

/** Like `getStore`, but also parses a stored string that contains JSON. */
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
  await settleWrite(key, storageOf(key).removeItem(key));
}

/**
 * Updates a stored value in one step, so that simultaneous updates don't overwrite each other. `edit` gets '' if there
 * is no value, and returns '' to delete it.
 */
export async function changeStore<Value>(key: StoreKey, edit: (value: Value | '') => Value | '') {
  await getStore(key);
  const value = edit(peekStore<Value>(key) || '');
  await (value === '' ? clearStore(key) : setStore(key, value));
}

export const clearPersonalStore = () => Promise.all(userKeys.map(clearStore));
