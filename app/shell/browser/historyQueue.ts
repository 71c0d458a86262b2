import { browserWindow } from 'app/core/browserWindow';
import { getCurrentScreen } from 'app/core/navigation/state';
import {
  clearHistoryEntries,
  getEntryNumber,
  type HistoryEntry,
  readHistoryEntry,
  type StackSnapshot,
  writeHistoryEntry,
} from './historyEntry';
import { screenToUrl } from './screenUrl';

/** How long to wait for a step in the history. Browsers don't report that a step is impossible. */
const TIMEOUT_MS = 1000;

const waitForPopState = () =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, TIMEOUT_MS);
    const onMove = () => {
      clearTimeout(timer);
      resolve();
    };
    browserWindow.addEventListener('popstate', onMove, { once: true });
  });

/**
 * Goes forward or, if `delta` is negative, back, and waits until the browser has done so. Call it only in
 * `queueHistoryStep`, so that steps don't overlap.
 */
export async function moveInHistory(delta: number) {
  const moved = waitForPopState();
  browserWindow.history.go(delta);
  await moved;
}

/** Goes to the entry with this number. Gives up if the browser doesn't move. */
async function moveToEntry(number: number): Promise<void> {
  const from = getEntryNumber();
  if (from === number) return;
  await moveInHistory(number - from);
  // The user may have pressed back or forward in the meantime, so check the position again.
  if (getEntryNumber() !== from) await moveToEntry(number);
}

let queue = Promise.resolve();
let queuedSteps = 0;

/**
 * Runs the app's own steps in the history one after another, because each is asynchronous. While any is queued,
 * `onMove` isn't called, since the `popstate` events then come from the app.
 */
export function queueHistoryStep(step: () => unknown) {
  queuedSteps += 1;
  queue = queue
    .then(async () => void (await step()))
    .catch(console.error)
    .finally(() => {
      queuedSteps -= 1;
    });
}

const getEntryUrl = ({ stack, number }: HistoryEntry) =>
  `${screenToUrl(getCurrentScreen(stack))}${number > 0 ? `#${number}` : ''}`;

interface HistoryListeners {
  /** Called when the user has pressed back or forward. `null` means that they have edited the URL's hash instead. */
  onMove: (entry: HistoryEntry | null) => void;
  /** Called when the app itself has gone to an entry. */
  onEntryReached: (entry: HistoryEntry) => void;
}

/** Writes the browser's history, and reports when the user goes back or forward. */
export function createHistoryQueue({ onMove, onEntryReached }: HistoryListeners) {
  browserWindow.addEventListener('popstate', () => {
    if (queuedSteps === 0) onMove(readHistoryEntry());
  });

  const goTo = async (number: number, onReached?: (entry: HistoryEntry) => void) => {
    await moveToEntry(number);
    const entry = readHistoryEntry();
    if (!entry) return;
    onEntryReached(entry);
    onReached?.(entry);
  };
  const write = (how: 'pushState' | 'replaceState', entry: HistoryEntry) =>
    writeHistoryEntry(how, entry, getEntryUrl(entry));
  const replace = (entry: HistoryEntry) =>
    write('replaceState', { ...entry, previous: entry.previous ?? readHistoryEntry()?.previous });

  return {
    readCurrent: readHistoryEntry,
    goToEntry: (number: number, onReached?: (entry: HistoryEntry) => void) =>
      queueHistoryStep(() => goTo(number, onReached)),
    replace: (entry: HistoryEntry) =>
      queueHistoryStep(async () => {
        await goTo(entry.number);
        replace(entry);
      }),
    clear: () => queueHistoryStep(clearHistoryEntries),
    /** Inserts a copy of the current entry before it, so that a step back from the first page can be detected. */
    duplicateCurrent: () =>
      queueHistoryStep(() => {
        const entry = readHistoryEntry();
        if (!entry) return;
        write('replaceState', { ...entry, number: entry.number - 1 });
        write('pushState', entry);
      }),
    /**
     * Adds a copy of the first entry after it, so that a step back on the first page can close a dialog. `previous` is
     * what the first entry shows now.
     */
    repeatFirst: (previous: StackSnapshot) =>
      queueHistoryStep(async () => {
        if (getEntryNumber() === 1) return;
        await goTo(0);
        const entry = readHistoryEntry();
        if (entry) write('pushState', { ...entry, number: 1, previous });
      }),
    /** Adds the entry after its predecessor. As always in browsers, this deletes all entries that followed. */
    push: (entry: HistoryEntry) =>
      queueHistoryStep(async () => {
        if (getEntryNumber() === entry.number) return replace(entry);
        await goTo(entry.number - 1);
        write('pushState', entry);
      }),
  };
}
