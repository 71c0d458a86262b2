import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { simpleStorage } from 'app/core/storage/simpleStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

/** What was read or stored since the app's start: such a page is there in the same frame. */
const memoryCache = new Map<string, DesignPageRecord>();

/** Safari's storage is full at 2.6 million characters, and would then keep neither a payment nor the guest's cart. */
const MAX_BYTES = 2_000_000;

/** The tabs show theirs at once, however long ago they were opened. */
const isTabPage = (key: string) => ['/homeIndex', '/o2oIndex', '/category', '/cart'].includes(key);

const getByteLength = (text: string) => new TextEncoder().encode(text).length;

const removeAll = (keys: string[]) => Promise.all(keys.map((key) => simpleStorage.removeItem(key)));

/** Earlier versions have kept every page for ever, and listed none. */
async function removeUnlisted() {
  if (await getStore('designPages')) return;
  const keys = await simpleStorage.getAllKeys();
  await removeAll(keys.filter((key) => /^(\/|pageId_|preview:)/.test(key) && !isTabPage(key)));
}
let cleanup: Promise<void> | undefined;

type StoredPage = [key: string, bytes: number];

/** Changes the list of the pages on the device: those that weren't opened for longest come first. */
async function changeList(change: (pages: StoredPage[]) => StoredPage[]) {
  cleanup ??= removeUnlisted().catch(console.error);
  await cleanup;
  // Read at the moment of writing, so that no change gets lost.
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

/** Lists the page as the newest; what doesn't fit beside it any more leaves the device. */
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

/** Reads what the device has kept. A page that the app has ended at doesn't come to hand: nobody draws it unasked. */
async function readPage(key: string): Promise<DesignPageRecord | undefined> {
  await pageCrashGuard.ready();
  const hasEndedApp = pageCrashGuard.getCrashCount(key) > 0;
  if (!hasEndedApp) {
    await pageCrashGuard.waitForTurn(key);
    // The device does one thing after the other: once it has read the page it knows of this too.
    void pageCrashGuard.startWatching(key);
  }
  const text = await simpleStorage.getItem(key);
  if (!text) return undefined;
  const page: DesignPageRecord = JSON.parse(text);
  // What was stored meanwhile is newer.
  if (!hasEndedApp && !memoryCache.has(key)) memoryCache.set(key, page);
  return page;
}

const pendingReads = new Map<string, ReturnType<typeof readPage>>();

/** The first page is asked for early, and by its screen soon after: both take what comes of one reading. */
function readOnce(key: string) {
  const page = pendingReads.get(key) ?? readPage(key).finally(() => pendingReads.delete(key));
  pendingReads.set(key, page);
  return page;
}

/** The pages seen before, so that they show at once. */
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
