import { browserWindow } from 'app/core/browserWindow';
import { isSafari } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { isRouteName, pageRegistry } from 'app/core/navigation/pageRegistry';
import type { NavigationState, StackRoute } from 'app/core/navigation/state';
import { safeSessionStorage } from './safeSessionStorage';
import { getStackForUrl } from './stacks';

/** The stack as it was on a page, and whose page it was: empty for a guest's. */
export interface StackSnapshot {
  ownerId: Id;
  stack: NavigationState;
}

/** A page of the history. It outlives the load of the mall, and holds no functions. */
export interface HistoryEntry extends StackSnapshot {
  /** Counted from the first page of the visit; what lies below that is there to notice who leaves. */
  number: number;
  /** The page before: a browser tells of no entry but the current one. */
  previous?: StackSnapshot;
}

const KEY_PREFIX = 'page-';
const LAST_STATE_KEY = 'last';
/** So many entries a browser's history has at most. */
export const MAX_HISTORY_LENGTH = isSafari ? 100 : 50;

let lastKey = Date.now();
const nextKey = () => {
  lastKey += 1;
  return KEY_PREFIX + lastKey;
};

/** Nobody's: such a page is what its address says. */
const UNKNOWN_OWNER = 'nobody';

/** What a page was opened with is gone, and only its name is left. */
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

type StoredEntry = Omit<HistoryEntry, 'number'>;

/** A page may be older than this build, and have left something else there. */
const isStoredEntry = (stored: Partial<StoredEntry> | undefined): stored is StoredEntry =>
  stored?.stack?.routes.every(({ routeName }) => isRouteName(routeName)) ?? false;

/** What stays in the browser's history itself, where nobody can take it back. */
type HistoryState = Pick<HistoryEntry, 'number'> & { key: string };

/** Something else may have left its own there. */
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

/** Chromium loses the mark where the page has gone on while it was being loaded anew: what it came to is shown. */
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
  if (isStoredEntry(stored)) return { number, ...stored };
  return { number, ownerId: UNKNOWN_OWNER, stack: getStackForUrl(browserWindow.location.href) };
}

export function writeHistoryEntry(how: 'pushState' | 'replaceState', entry: HistoryEntry, url: string) {
  const { number, previous: former } = entry;
  const stored: StoredEntry = { ...toStoredSnapshot(entry), previous: former && toStoredSnapshot(former) };
  const { history } = browserWindow;
  const key = (how === 'replaceState' && readHistoryState()?.key) || nextKey();
  safeSessionStorage.write(key, stored);
  safeSessionStorage.remove(...safeSessionStorage.keys(KEY_PREFIX).slice(0, -MAX_HISTORY_LENGTH));
  const historyState: HistoryState = { key, number };
  history[how](historyState, '', url);
  safeSessionStorage.write(LAST_STATE_KEY, historyState);
}

/** A login has ended: nothing of the person stays with the pages. */
export const clearHistoryEntries = () => safeSessionStorage.remove(...safeSessionStorage.keys(KEY_PREFIX));
