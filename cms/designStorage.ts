import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { simpleStorage } from 'app/core/storage/simpleStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

/** What was read or stored since the app's start: such a page is there in the same frame. */
const atHand = new Map<string, DesignPageRecord>();

/** Safari's storage is full at 2.6 million characters, and would then keep neither a payment nor the guest's cart. */
const ROOM_BYTES = 2_000_000;

/** The tabs show theirs at once, however long ago they were opened. */
const isOfTab = (key: string) => ['/homeIndex', '/o2oIndex', '/category', '/cart'].includes(key);

const bytesOf = (text: string) => new TextEncoder().encode(text).length;

const removeAll = (keys: string[]) => Promise.all(keys.map((key) => simpleStorage.removeItem(key)));

/** Earlier versions have kept every page for ever, and listed none. */
async function removeUnlisted() {
  if (await getStore('designPages')) return;
  const keys = await simpleStorage.getAllKeys();
  await removeAll(keys.filter((key) => /^(\/|pageId_|preview:)/.test(key) && !isOfTab(key)));
}
let tidied: Promise<void> | undefined;

type KeptPage = [key: string, bytes: number];

/** Changes the list of the pages on the device: those that weren't opened for longest come first. */
async function changeList(change: (pages: KeptPage[]) => KeptPage[]) {
  tidied ??= removeUnlisted().catch(console.error);
  await tidied;
  // Read at the moment of writing, so that no change gets lost.
  const pages = peekStore<KeptPage[]>('designPages') || [];
  const changed = change(pages);
  if (changed !== pages) await setStore('designPages', changed);
}

const noteOpening = (key: string) =>
  changeList((pages) => {
    const opened = pages.find(([other]) => other === key);
    if (!opened || opened === pages.at(-1)) return pages;
    return [...pages.filter((page) => page !== opened), opened];
  });

/** Lists the page as the newest; what doesn't fit beside it any more leaves the device. */
async function makeRoom(key: string, bytes: number) {
  const leaving: string[] = [];
  await changeList((pages) => {
    const others = pages.filter(([other]) => other !== key);
    let excess = bytes - ROOM_BYTES + others.reduce((sum, [, size]) => sum + size, 0);
    const staying = others.filter(([other, size]) => {
      if (excess <= 0 || isOfTab(other)) return true;
      excess -= size;
      leaving.push(other);
      return false;
    });
    return [...staying, [key, bytes]];
  });
  await removeAll(leaving);
}

/** Reads what the device has kept. A page that the app has ended at doesn't come to hand: nobody draws it unasked. */
async function readPage(key: string): Promise<DesignPageRecord | undefined> {
  await pageCrashGuard.ready();
  const hasEndedApp = pageCrashGuard.endingsAt(key) > 0;
  if (!hasEndedApp) {
    await pageCrashGuard.turn(key);
    // The device does one thing after the other: once it has read the page it knows of this too.
    void pageCrashGuard.begin(key);
  }
  const text = await simpleStorage.getItem(key);
  if (!text) return undefined;
  const page: DesignPageRecord = JSON.parse(text);
  // What was stored meanwhile is newer.
  if (!hasEndedApp && !atHand.has(key)) atHand.set(key, page);
  return page;
}

const reading = new Map<string, ReturnType<typeof readPage>>();

/** The first page is asked for early, and by its screen soon after: both take what comes of one reading. */
function readOnce(key: string) {
  const page = reading.get(key) ?? readPage(key).finally(() => reading.delete(key));
  reading.set(key, page);
  return page;
}

/** The pages seen before, so that they show at once. */
export const designStorage = {
  peek: (key = '') => atHand.get(key),
  async setItem(key: string, page: DesignPageRecord) {
    atHand.set(key, page);
    const text = JSON.stringify(page);
    await makeRoom(key, bytesOf(text));
    await simpleStorage.setItem(key, text);
  },
  async getItem(key: string): Promise<DesignPageRecord | undefined> {
    const kept = atHand.has(key) ? undefined : await readOnce(key);
    if (!isOfTab(key)) void noteOpening(key);
    return atHand.get(key) ?? kept;
  },
  async removeItem(key: string) {
    atHand.delete(key);
    await changeList((pages) => pages.filter(([other]) => other !== key));
    await simpleStorage.removeItem(key);
  },
};
