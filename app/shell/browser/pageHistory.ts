import { browserWindow } from 'app/core/browserWindow';
import { getCurrentScreen } from 'app/core/navigation/state';
import { type Entry, entryHere, forgetEntries, numberHere, type Visit, writeEntry } from './entry';
import { screenToUrl } from './screenUrl';

/** A browser that was asked for a step it can't make says nothing. */
const TIMEOUT_MS = 1000;

const nextMove = () =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, TIMEOUT_MS);
    const onMove = () => {
      clearTimeout(timer);
      resolve();
    };
    browserWindow.addEventListener('popstate', onMove, { once: true });
  });

/** To be run in turn. */
export async function go(steps: number) {
  const moved = nextMove();
  browserWindow.history.go(steps);
  await moved;
}

/** Goes to another page of this load, as far as the browser does. */
async function stepTo(number: number): Promise<void> {
  const from = numberHere();
  if (from === number) return;
  await go(number - from);
  // Somebody may have pressed a button of the browser meanwhile.
  if (numberHere() !== from) await stepTo(number);
}

let steps = Promise.resolve();
let waiting = 0;

/** Steps back and forward take a while. Nobody is told of those that the app takes itself. */
export function inTurn(step: () => unknown) {
  waiting += 1;
  steps = steps
    .then(async () => void (await step()))
    .catch(console.error)
    .finally(() => {
      waiting -= 1;
    });
}

const addressOf = ({ stack, number }: Entry) =>
  `${screenToUrl(getCurrentScreen(stack))}${number > 0 ? `#${number}` : ''}`;

interface Listeners {
  /** Somebody used the browser's buttons; nothing when the address was changed by hand. */
  onMove: (entry: Entry | null) => void;
  /** The browser has come to an entry by a step of the app. */
  onStand: (entry: Entry) => void;
}

/** Writes the browser's history, and tells of everybody else's steps in it. */
export function createPageHistory({ onMove, onStand }: Listeners) {
  browserWindow.addEventListener('popstate', () => {
    if (waiting === 0) onMove(entryHere());
  });

  const goTo = async (number: number, tell?: (entry: Entry) => void) => {
    await stepTo(number);
    const entry = entryHere();
    if (!entry) return;
    onStand(entry);
    tell?.(entry);
  };
  const write = (how: 'pushState' | 'replaceState', entry: Entry) => writeEntry(how, entry, addressOf(entry));
  const replace = (entry: Entry) =>
    write('replaceState', { ...entry, former: entry.former ?? entryHere()?.former });

  return {
    here: entryHere,
    moveTo: (number: number, tell?: (entry: Entry) => void) => inTurn(() => goTo(number, tell)),
    replace: (entry: Entry) =>
      inTurn(async () => {
        await goTo(entry.number);
        replace(entry);
      }),
    forget: () => inTurn(forgetEntries),
    /** Puts a copy of this page before it. */
    double: () =>
      inTurn(() => {
        const entry = entryHere();
        if (!entry) return;
        write('replaceState', { ...entry, number: entry.number - 1 });
        write('pushState', entry);
      }),
    /** Puts the first page after itself. Back from there leads to what is shown now. */
    repeat: (former: Visit) =>
      inTurn(async () => {
        if (numberHere() === 1) return;
        await goTo(0);
        const entry = entryHere();
        if (entry) write('pushState', { ...entry, number: 1, former });
      }),
    /** Follows the entry before; what lay ahead of that is gone. */
    push: (entry: Entry) =>
      inTurn(async () => {
        if (numberHere() === entry.number) return replace(entry);
        await goTo(entry.number - 1);
        write('pushState', entry);
      }),
  };
}
