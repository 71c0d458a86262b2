import { browserWindow } from 'app/core/browserWindow';
import { isSafari } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { isRouteName, pages } from 'app/core/navigation/pages';
import type { NavigationState, StackRoute } from 'app/core/navigation/state';
import { safeSessionStorage } from './safeSessionStorage';
import { stackOfAddress } from './stacks';

/** The stack as it was on a page, and whose page it was: empty for a guest's. */
export interface Visit {
  ownerId: Id;
  stack: NavigationState;
}

/** A page of the history. It outlives the load of the mall, and holds no functions. */
export interface Entry extends Visit {
  /** Counted from the first page of the visit; what lies below that is there to notice who leaves. */
  number: number;
  /** The page before: a browser tells of no entry but the current one. */
  former?: Visit;
}

const KEYS = 'page-';
const LAST = 'last';
/** So many entries a browser's history has at most. */
export const LONGEST_HISTORY = isSafari ? 100 : 50;

let lastKey = Date.now();
const nextKey = () => {
  lastKey += 1;
  return KEYS + lastKey;
};

/** Nobody's: such a page is what its address says. */
const NOBODY = 'nobody';

/** What a page was opened with is gone, and only its name is left. */
export const emptied = ({ stack }: Visit): Visit => ({
  ownerId: NOBODY,
  stack: {
    ...stack,
    routes: stack.routes.map((route) => ({
      ...route,
      params: {},
      routes: route.routes?.map((tab) => ({ ...tab, params: {} })),
    })),
  },
});

const withoutSecrets = (route: StackRoute): StackRoute => {
  const { memoryOnlyParams = [] } = pages[route.routeName].options;
  const open = Object.entries(route.params).filter(([name]) => !memoryOnlyParams.includes(name));
  return { ...route, params: Object.fromEntries(open) };
};

const toKeep = ({ ownerId, stack }: Visit): Visit => ({
  ownerId,
  stack: { ...stack, routes: stack.routes.map(withoutSecrets) },
});

type Kept = Omit<Entry, 'number'>;

/** A page may be older than this build, and have left something else there. */
const isKept = (kept: Partial<Kept> | undefined): kept is Kept =>
  kept?.stack?.routes.every(({ routeName }) => isRouteName(routeName)) ?? false;

/** What stays in the browser's history itself, where nobody can take it back. */
type Mark = Pick<Entry, 'number'> & { key: string };

/** Something else may have left its own there. */
function markHere(): Mark | undefined {
  const state = browserWindow.history.state as Partial<Mark> | null;
  return state?.key?.startsWith(KEYS) && state.number !== undefined ? (state as Mark) : undefined;
}
export const numberHere = () => markHere()?.number ?? 0;

const isLoadedAnew = () =>
  browserWindow.performance
    .getEntriesByType('navigation')
    .some((load) => 'type' in load && load.type === 'reload');

/** Chromium loses the mark where the page has gone on while it was being loaded anew: what it came to is shown. */
export function findLostMark() {
  const { history, location } = browserWindow;
  const last = safeSessionStorage.read<Mark>(LAST);
  if (last && !markHere() && location.hash === `#${last.number}` && isLoadedAnew())
    history.replaceState(last, '');
}

export function entryHere(): Entry | null {
  const found = markHere();
  if (!found) return null;
  const { key, number } = found;
  const kept = safeSessionStorage.read<Kept>(key);
  if (isKept(kept)) return { number, ...kept };
  return { number, ownerId: NOBODY, stack: stackOfAddress(browserWindow.location.href) };
}

export function writeEntry(how: 'pushState' | 'replaceState', entry: Entry, address: string) {
  const { number, former } = entry;
  const kept: Kept = { ...toKeep(entry), former: former && toKeep(former) };
  const { history } = browserWindow;
  const key = (how === 'replaceState' && markHere()?.key) || nextKey();
  safeSessionStorage.write(key, kept);
  safeSessionStorage.remove(...safeSessionStorage.keys(KEYS).slice(0, -LONGEST_HISTORY));
  const mark: Mark = { key, number };
  history[how](mark, '', address);
  safeSessionStorage.write(LAST, mark);
}

/** A login has ended: nothing of the person stays with the pages. */
export const forgetEntries = () => safeSessionStorage.remove(...safeSessionStorage.keys(KEYS));
