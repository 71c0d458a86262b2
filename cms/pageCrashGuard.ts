import { onBackground } from 'app/core/device/onBackground';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { AppState } from 'react-native';

/** How often in a row the app has ended while it drew a page, by the page's key. */
type CrashCounts = Record<string, number>;

/** So long the app runs on after it has drawn a page that doesn't end it. */
const WATCH_MS = 2000;
const POLL_MS = 100;

/** The pages on trial, with what ends that: each counts as an ending until the app has outlived it. */
const watchedPages = new Map<string, ReturnType<typeof setTimeout> | undefined>();

const getCrashCounts = () => peekStore<CrashCounts>('pageEndings') || {};
/** Nothing speaks against a page that is on trial already. */
const getCrashCount = (key: string) => (watchedPages.has(key) ? 0 : (getCrashCounts()[key] ?? 0));

/** It is on trial, and the app has ended at it before. */
const isSuspect = (key: string) => getCrashCounts()[key] > 1;

/** Nobody looks: Android draws nothing then, and ends the app when it likes, which is no page's fault. */
const isInBackground = () => AppState.currentState === 'background';

/** Other pages have just been drawn, and one of them or this one is a suspect. */
function mustWait(key: string): boolean {
  const renderedPages = [...watchedPages].flatMap(([other, timer]) => (timer && other !== key ? other : []));
  return renderedPages.length > 0 && (getCrashCount(key) > 0 || renderedPages.some(isSuspect));
}

async function saveCrashCount(key: string, crashCount: number) {
  const { [key]: previous = 0, ...others } = getCrashCounts();
  if (crashCount !== previous)
    await setStore('pageEndings', crashCount ? { ...others, [key]: crashCount } : others);
}

function stopWatching(key: string, crashCount: number) {
  clearTimeout(watchedPages.get(key));
  watchedPages.delete(key);
  void saveCrashCount(key, crashCount);
}

/**
 * A page may end the app in native code, where no guard of ours sees it. So the device is told of each before it is drawn,
 * and the next start knows which one it was.
 */
export const pageCrashGuard = {
  /** Ends when the device has told of the starts before. */
  ready: () => getStore('pageEndings'),
  getCrashCount,
  /** Beside a suspect no other page is drawn: should the app end again, it is clear at which. */
  async waitForTurn(key: string) {
    while (isInBackground() || mustWait(key)) await wait(POLL_MS);
  },
  /** The page is about to be drawn. Ends when the device knows. */
  async startWatching(key: string) {
    if (watchedPages.has(key)) return;
    const crashCount = getCrashCount(key) + 1;
    watchedPages.set(key, undefined);
    await saveCrashCount(key, crashCount);
  },
  /** The page is drawn. */
  stopWatchingSoon(key: string) {
    if (!watchedPages.has(key)) return;
    clearTimeout(watchedPages.get(key));
    watchedPages.set(
      key,
      setTimeout(() => stopWatching(key, 0), WATCH_MS),
    );
  },
  /** The page is to be drawn again, whatever comes of it. */
  clearCrashes: (key: string) => stopWatching(key, 0),
};

/** Whoever leaves the app may swipe it away: that is no page's fault. One that was in doubt stays so. */
onBackground(() => {
  for (const key of watchedPages.keys()) stopWatching(key, isSuspect(key) ? 1 : 0);
});
