import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { simpleStorage } from 'app/core/storage/simpleStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

/** Pages that were read or stored since the app started. They can be shown without waiting for the device's storage. */
const memoryCache = new Map<string, DesignPageRecord>();

/**
 * Limit for all stored pages. Safari's storage is full at 2.6 million characters, and pending payments and the guest's
 * cart must still fit.
 */
const MAX_BYTES = 2_000_000;

/** Pages in the app's main tabs. They are never deleted, so that the tabs always show something immediately. */
const isTabPage = (key: string) => ['/homeIndex', '/o2oIndex', '/category', '/cart'].includes(key);

const getByteLength = (text: string) => new TextEncoder().encode(text).length;

const removeAll = (keys: string[]) => Promise.all(keys.map((key) => simpleStorage.removeItem(key)));

/** Deletes pages from earlier app versions, which never deleted any page and had no list of them. */
async function removeUnlisted() {
  if (await getStore('designPages')) return;
  const keys = await simpleStorage.getAllKeys();
  await removeAll(keys.filter((key) => /^(\/|pageId_|preview:)/.test(key) && !isTabPage(key)));
}
let cleanup: Promise<void> | undefined;

type StoredPage = [key: string, bytes: number];

/** Changes the list of stored pages, which is sorted by last use, the oldest first. */
async function changeList(change: (pages: StoredPage[]) => StoredPage[]) {
  cleanup ??= removeUnlisted().catch(console.error);
  await cleanup;
  // Read the list right before writing it, so that no simultaneous change is lost.
  const pages = peekStore<StoredPage[]>('designPages') || [];
  const changed = change(pages);
  if (changed !== pages) await setStore('designPages', changed);
}

const markAsOpened = (key: string) =>
  changeList((pages) => {
    const openedPage = pages.find(([other]) => other === key);
    if (!openedPage || openedPage === pages.at(-1)) return pages;
    return [...pages.filter((page) => page !== openedPage), openedPage];
  });

/**
 * Adds the page to the end of the list, and deletes the least recently opened pages if the total exceeds `MAX_BYTES`.
 */
async function makeRoom(key: string, bytes: number) {
  const removedKeys: string[] = [];
  await changeList((pages) => {
    const others = pages.filter(([other]) => other !== key);
    let excess = bytes - MAX_BYTES + others.reduce((sum, [, size]) => sum + size, 0);
    const remainingPages = others.filter(([other, size]) => {
      if (excess <= 0 || isTabPage(other)) return true;
      excess -= size;
      removedKeys.push(other);
      return false;
    });
    return [...remainingPages, [key, bytes]];
  });
  await removeAll(removedKeys);
}

/**
 * Reads a page from the device. Pages that have crashed the app stay out of `memoryCache`, because everything in there
 * is shown immediately.
 */
async function readPage(key: string): Promise<DesignPageRecord | undefined> {
  await pageCrashGuard.ready();
  const hasCrashedApp = pageCrashGuard.getCrashCount(key) > 0;
  if (!hasCrashedApp) {
    await pageCrashGuard.waitForTurn(key);
    // No `await`: storage operations run in order, so the count is stored before the page is read.
    void pageCrashGuard.startWatching(key);
  }
  const text = await simpleStorage.getItem(key);
  if (!text) return undefined;
  const page: DesignPageRecord = JSON.parse(text);
  // If the page is already in the cache, it was stored in the meantime and is newer.
  if (!hasCrashedApp && !memoryCache.has(key)) memoryCache.set(key, page);
  return page;
}

const pendingReads = new Map<string, ReturnType<typeof readPage>>();

/**
 * Reads a page from the device. Simultaneous calls share the result, because the start page is preloaded and then
 * requested by its screen.
 */
function readOnce(key: string) {
  const page = pendingReads.get(key) ?? readPage(key).finally(() => pendingReads.delete(key));
  pendingReads.set(key, page);
  return page;
}

/** Campaign pages that the user has opened before. They are shown until the server's version has loaded. */
export const designStorage = {
  peek: (key = '') => memoryCache.get(key),
  async setItem(key: string, page: DesignPageRecord) {
    memoryCache.set(key, page);
    const text = JSON.stringify(page);
    await makeRoom(key, getByteLength(text));
    await simpleStorage.setItem(key, text);
  },
  async getItem(key: string): Promise<DesignPageRecord | undefined> {
    const storedPage = memoryCache.has(key) ? undefined : await readOnce(key);
    if (!isTabPage(key)) void markAsOpened(key);
    return memoryCache.get(key) ?? storedPage;
  },
  async removeItem(key: string) {
    memoryCache.delete(key);
    await changeList((pages) => pages.filter(([other]) => other !== key));
    await simpleStorage.removeItem(key);
  },
};
