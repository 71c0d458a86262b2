import { hasTouched } from 'app/core/tap';
import { type HistoryEntry, type StackSnapshot, withoutParams } from './historyEntry';
import { createHistoryQueue } from './historyQueue';

interface VisitedPagesOptions {
  /** What is shown now. */
  getSnapshot: () => StackSnapshot;
  /** Whether something lies over it, which a step back closes. */
  hasOverlay: () => boolean;
  /** Somebody used the browser's buttons; nothing when the address was changed by hand. */
  onMove: (entry: HistoryEntry | null) => void;
}

/** The pages of this visit to the mall, as far as they are known, and where it stands among them. */
export function createVisitedPages({ getSnapshot, hasOverlay, onMove }: VisitedPagesOptions) {
  const snapshots = new Map<number, StackSnapshot>();
  let currentNumber = 0;

  /** What is known already still has its functions. */
  const rememberEntry = ({ number, previous: former, ownerId, stack }: HistoryEntry) => {
    if (!snapshots.has(number)) snapshots.set(number, { ownerId, stack });
    if (former && !snapshots.has(number - 1)) snapshots.set(number - 1, former);
  };
  const history = createHistoryQueue({ onMove, onEntryReached: rememberEntry });

  const write = (how: 'push' | 'replace') => {
    const snapshot = getSnapshot();
    snapshots.set(currentNumber, snapshot);
    history[how]({ ...snapshot, number: currentNumber, previous: snapshots.get(currentNumber - 1) });
  };

  /** A new page follows this one; what was visited after it is gone. */
  const add = () => {
    currentNumber += 1;
    for (const number of [...snapshots.keys()]) if (number > currentNumber) snapshots.delete(number);
    write('push');
  };

  return {
    getCurrentNumber: () => currentNumber,
    getSnapshotAt: (number: number) => snapshots.get(number),
    /** The number of the page before this one, leaving out those that are passed over. */
    findPrevious(isSkipped: (snapshot: StackSnapshot) => boolean): number {
      let number = currentNumber - 1;
      for (
        let snapshot = snapshots.get(number);
        snapshot && isSkipped(snapshot);
        snapshot = snapshots.get(number)
      )
        number -= 1;
      return number;
    },
    /** The entry at which the browser stands, where the page was there before. */
    readCurrentEntry(): HistoryEntry | null {
      const entry = history.readCurrent();
      currentNumber = Math.max(entry?.number ?? 0, 0);
      if (entry) rememberEntry(entry);
      return entry;
    },
    /** The browser has come to an entry by itself. Answers the page as it was there. */
    goToEntry(entry: HistoryEntry): StackSnapshot {
      rememberEntry(entry);
      currentNumber = entry.number;
      return snapshots.get(currentNumber) ?? entry;
    },
    add,
    /** A step back from the first page leads to the same once more, where it is noticed. */
    addExitEntry: history.duplicateCurrent,
    /** What is shown takes the place of a page: of this one, or of one before. */
    replace(number = currentNumber) {
      currentNumber = Math.max(number, 0);
      write('replace');
    },
    /** Goes to a page that was visited before this one was loaded, and hands on what was there. */
    reopen(number: number, show: (snapshot: StackSnapshot) => void) {
      currentNumber = number;
      history.goToEntry(number, show);
    },
    /** A login has ended: what the pages were opened with goes with it. */
    clearParams() {
      for (const [number, snapshot] of snapshots)
        if (snapshot.ownerId !== '') snapshots.set(number, withoutParams(snapshot));
      history.clear();
    },
    /** The login for a page is offered on this one: loaded anew, the browser's page asks for that page again. */
    replaceWithLoginTarget(snapshot: StackSnapshot) {
      snapshots.set(currentNumber, getSnapshot());
      history.replace({ ...snapshot, number: currentNumber, previous: snapshots.get(currentNumber - 1) });
    },
    /**
     * Back from the first page leaves the mall. Where something lies over it, a spare entry takes that step: browsers would
     * pass over one that was laid before a touch.
     */
    restorePosition() {
      if (!hasOverlay()) write('replace');
      else if (currentNumber > 0) history.goToEntry(currentNumber);
      else if (hasTouched()) history.repeatFirst(getSnapshot());
    },
  };
}
