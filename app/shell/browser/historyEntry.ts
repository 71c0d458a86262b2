import { browserWindow } from 'app/core/browserWindow';
import { isSafari } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { isRouteName, pageRegistry } from 'app/core/navigation/pageRegistry';
import type { NavigationState, StackRoute } from 'app/core/navigation/state';
import { safeSessionStorage } from './safeSessionStorage';
import { getStackForUrl } from './stacks';

/** A stack of screens and the user it belongs to. `ownerId` is an empty string for guests. */
export interface StackSnapshot {
  ownerId: Id;
  stack: NavigationState;
}

/**
 * An entry of the browser's history. It is stored in `sessionStorage`, so it survives a reload, but functions in the
 * params are lost.
 */
export interface HistoryEntry extends StackSnapshot {
  /** 0 for the first page of the visit. An entry below 0 exists only to detect that the user leaves the website. */
  number: number;
  /** The entry before this one. It is stored here because browsers let a page read only the current entry. */
  previous?: StackSnapshot;
}

const KEY_PREFIX = 'page-';
const LAST_STATE_KEY = 'last';
/** How many entries a browser keeps in a tab's history. */
export const MAX_HISTORY_LENGTH = isSafari ? 100 : 50;

let lastKey = Date.now();
const nextKey = () => {
  lastKey += 1;
  return KEY_PREFIX + lastKey;
};

/** Owner of entries whose data is gone. It matches no user, so the app shows only what the entry's URL says. */
const UNKNOWN_OWNER = 'nobody';

/**
 * Removes the params of all screens. Use it after a logout, so that the next user can't see what the previous one had
 * open.
 */
export const withoutParams = ({ stack }: StackSnapshot): StackSnapshot => ({
  ownerId: UNKNOWN_OWNER,
  stack: {
    ...stack,
    routes: stack.routes.map((route) => ({
      ...route,
      params: {},
      routes: route.routes?.map((tab) => ({ ...tab, params: {} })),
    })),
  },
});

const withoutMemoryOnlyParams = (route: StackRoute): StackRoute => {
  const { memoryOnlyParams = [] } = pageRegistry[route.routeName].options;
  const open = Object.entries(route.params).filter(([name]) => !memoryOnlyParams.includes(name));
  return { ...route, params: Object.fromEntries(open) };
};

const toStoredSnapshot = ({ ownerId, stack }: StackSnapshot): StackSnapshot => ({
  ownerId,
  stack: { ...stack, routes: stack.routes.map(withoutMemoryOnlyParams) },
});

/** `former` is the previous entry. Don't rename it, because tabs that stay open during an update have it stored. */
type StoredEntry = StackSnapshot & { former?: StackSnapshot };

/** An older build of the app may have stored another format, or routes that no longer exist. */
const isStoredEntry = (stored: Partial<StoredEntry> | undefined): stored is StoredEntry =>
  stored?.stack?.routes.every(({ routeName }) => isRouteName(routeName)) ?? false;

/**
 * The part of an entry that is in `history.state`. It holds no personal data, because the app can't delete it there
 * after a logout.
 */
type HistoryState = Pick<HistoryEntry, 'number'> & { key: string };

/** Returns undefined if another script has written the state. */
function readHistoryState(): HistoryState | undefined {
  const state = browserWindow.history.state as Partial<HistoryState> | null;
  return state?.key?.startsWith(KEY_PREFIX) && state.number !== undefined
    ? (state as HistoryState)
    : undefined;
}
export const getEntryNumber = () => readHistoryState()?.number ?? 0;

const isReload = () =>
  browserWindow.performance
    .getEntriesByType('navigation')
    .some((load) => 'type' in load && load.type === 'reload');

/** Restores `history.state`. Chromium loses it if the app navigates while the page is being reloaded. */
export function restoreHistoryState() {
  const { history, location } = browserWindow;
  const last = safeSessionStorage.read<HistoryState>(LAST_STATE_KEY);
  if (last && !readHistoryState() && location.hash === `#${last.number}` && isReload())
    history.replaceState(last, '');
}

export function readHistoryEntry(): HistoryEntry | null {
  const found = readHistoryState();
  if (!found) return null;
  const { key, number } = found;
  const stored = safeSessionStorage.read<StoredEntry>(key);
  if (isStoredEntry(stored)) {
    const { former: previous, ...snapshot } = stored;
    return { number, ...snapshot, previous };
  }
  return { number, ownerId: UNKNOWN_OWNER, stack: getStackForUrl(browserWindow.location.href) };
}

export function writeHistoryEntry(how: 'pushState' | 'replaceState', entry: HistoryEntry, url: string) {
  const { number, previous } = entry;
  const stored: StoredEntry = { ...toStoredSnapshot(entry), former: previous && toStoredSnapshot(previous) };
  const { history } = browserWindow;
  const key = (how === 'replaceState' && readHistoryState()?.key) || nextKey();
  safeSessionStorage.write(key, stored);
  safeSessionStorage.remove(...safeSessionStorage.keys(KEY_PREFIX).slice(0, -MAX_HISTORY_LENGTH));
  const historyState: HistoryState = { key, number };
  history[how](historyState, '', url);
  safeSessionStorage.write(LAST_STATE_KEY, historyState);
}

/** Deletes all stored stacks when the session ends, so that the next user can't see them. */
export const clearHistoryEntries = () => safeSessionStorage.remove(...safeSessionStorage.keys(KEY_PREFIX));
