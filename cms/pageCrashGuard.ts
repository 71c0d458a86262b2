import { onBackground } from 'app/core/device/onBackground';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { AppState } from 'react-native';

/** How often in a row each page has crashed the app, by the page's storage key. */
type CrashCounts = Record<string, number>;

/** If the app is still running this long after rendering a page, the page is safe. */
const WATCH_MS = 2000;
const POLL_MS = 100;

/**
 * Pages that may still crash the app, with the timer that ends the watch. Their crash is counted in advance, because
 * after a crash it is too late.
 */
const watchedPages = new Map<string, ReturnType<typeof setTimeout> | undefined>();

const getCrashCounts = () => peekStore<CrashCounts>('pageEndings') || {};
/** Returns 0 for a watched page, because the app is already rendering it and hasn't crashed. */
const getCrashCount = (key: string) => (watchedPages.has(key) ? 0 : (getCrashCounts()[key] ?? 0));

/** Whether a watched page has crashed the app before. Its count includes one for the current attempt. */
const isSuspect = (key: string) => getCrashCounts()[key] > 1;

/** Android may end the app at any time while it is in the background. That must not count as a crash of a page. */
const isInBackground = () => AppState.currentState === 'background';

/**
 * Whether a crash after rendering this page now would have an unclear cause: other pages have just been rendered, and
 * one of them or this one has crashed the app before.
 */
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
 * Detects campaign pages that crash the app in native code, where no error boundary catches the error. Each page is
 * recorded on the device before it is rendered, so that after a crash the next start knows which page it was.
 */
export const pageCrashGuard = {
  /** Resolves when the crash counts of earlier starts have been read. */
  ready: () => getStore('pageEndings'),
  getCrashCount,
  /**
   * Resolves when the page may be rendered. Pages that have crashed the app before are rendered alone, so that after
   * another crash it is clear which page caused it.
   */
  async waitForTurn(key: string) {
    while (isInBackground() || mustWait(key)) await wait(POLL_MS);
  },
  /** Call this before rendering a page. Resolves when the possible crash has been stored. */
  async startWatching(key: string) {
    if (watchedPages.has(key)) return;
    const crashCount = getCrashCount(key) + 1;
    watchedPages.set(key, undefined);
    await saveCrashCount(key, crashCount);
  },
  /** Call this after rendering a page. If the app keeps running, the page's crash count is reset. */
  stopWatchingSoon(key: string) {
    if (!watchedPages.has(key)) return;
    clearTimeout(watchedPages.get(key));
    watchedPages.set(
      key,
      setTimeout(() => stopWatching(key, 0), WATCH_MS),
    );
  },
  /** Resets the crash count, because the user wants to see the page again. */
  clearCrashes: (key: string) => stopWatching(key, 0),
};

/**
 * Users may swipe the app away right after leaving it, which must not count as a crash. Pages that have crashed the app
 * before keep a count of 1.
 */
onBackground(() => {
  for (const key of watchedPages.keys()) stopWatching(key, isSuspect(key) ? 1 : 0);
});
