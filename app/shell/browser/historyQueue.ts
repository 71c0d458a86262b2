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

/** A browser that was asked for a step it can't make says nothing. */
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

/** To be run in turn. */
export async function moveInHistory(queue: number) {
  const moved = waitForPopState();
  browserWindow.history.go(queue);
  await moved;
}

/** Goes to another page of this load, as far as the browser does. */
async function moveToEntry(number: number): Promise<void> {
  const from = getEntryNumber();
  if (from === number) return;
  await moveInHistory(number - from);
  // Somebody may have pressed a button of the browser meanwhile.
  if (getEntryNumber() !== from) await moveToEntry(number);
}

let queue = Promise.resolve();
let queuedSteps = 0;

/** Steps back and forward take a while. Nobody is told of those that the app takes itself. */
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
  /** Somebody used the browser's buttons; nothing when the address was changed by hand. */
  onMove: (entry: HistoryEntry | null) => void;
  /** The browser has come to an entry by a step of the app. */
  onEntryReached: (entry: HistoryEntry) => void;
}

/** Writes the browser's history, and tells of everybody else's steps in it. */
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
    /** Puts a copy of this page before it. */
    duplicateCurrent: () =>
      queueHistoryStep(() => {
        const entry = readHistoryEntry();
        if (!entry) return;
        write('replaceState', { ...entry, number: entry.number - 1 });
        write('pushState', entry);
      }),
    /** Puts the first page after itself. Back from there leads to what is shown now. */
    repeatFirst: (previous: StackSnapshot) =>
      queueHistoryStep(async () => {
        if (getEntryNumber() === 1) return;
        await goTo(0);
        const entry = readHistoryEntry();
        if (entry) write('pushState', { ...entry, number: 1, previous });
      }),
    /** Follows the entry before; what lay ahead of that is gone. */
    push: (entry: HistoryEntry) =>
      queueHistoryStep(async () => {
        if (getEntryNumber() === entry.number) return replace(entry);
        await goTo(entry.number - 1);
        write('pushState', entry);
      }),
  };
}
