import { hasTouched } from 'app/core/tap';
import { type HistoryEntry, type StackSnapshot, withoutParams } from './historyEntry';
import { createHistoryQueue } from './historyQueue';

interface VisitedPagesOptions {
  /** Returns the current stack and user. */
  getSnapshot: () => StackSnapshot;
  /** Whether a dialog or sheet is open. The back button then closes it instead of the screen. */
  hasOverlay: () => boolean;
  /** Called when the user has pressed back or forward. `null` means that they have edited the URL's hash instead. */
  onMove: (entry: HistoryEntry | null) => void;
}

/** The history entries of this visit that are known since the page load, and the current position among them. */
export function createVisitedPages({ getSnapshot, hasOverlay, onMove }: VisitedPagesOptions) {
  const snapshots = new Map<number, StackSnapshot>();
  let currentNumber = 0;

  /**
   * Stores the stack of an entry, unless it is already known. The stored stack has lost the functions in its params, so
   * it must not replace a known one.
   */
  const rememberEntry = ({ number, previous: previousEntry, ownerId, stack }: HistoryEntry) => {
    if (!snapshots.has(number)) snapshots.set(number, { ownerId, stack });
    if (previousEntry && !snapshots.has(number - 1)) snapshots.set(number - 1, previousEntry);
  };
  const history = createHistoryQueue({ onMove, onEntryReached: rememberEntry });

  const write = (how: 'push' | 'replace') => {
    const snapshot = getSnapshot();
    snapshots.set(currentNumber, snapshot);
    history[how]({ ...snapshot, number: currentNumber, previous: snapshots.get(currentNumber - 1) });
  };

  /** Adds an entry after the current one. The entries that followed are gone. */
  const add = () => {
    currentNumber += 1;
    for (const number of [...snapshots.keys()]) if (number > currentNumber) snapshots.delete(number);
    write('push');
  };

  return {
    getCurrentNumber: () => currentNumber,
    getSnapshotAt: (number: number) => snapshots.get(number),
    /**
     * The number of the closest previous entry that isn't skipped. `getSnapshotAt` returns undefined for it if the
     * entry isn't known, or if there is none.
     */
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
    /** Call this after a page load. Returns the current history entry, or null if the page is new in the history. */
    readCurrentEntry(): HistoryEntry | null {
      const entry = history.readCurrent();
      currentNumber = Math.max(entry?.number ?? 0, 0);
      if (entry) rememberEntry(entry);
      return entry;
    },
    /** Call this after the browser has moved to an entry. Returns the entry's stack and user. */
    goToEntry(entry: HistoryEntry): StackSnapshot {
      rememberEntry(entry);
      currentNumber = entry.number;
      return snapshots.get(currentNumber) ?? entry;
    },
    add,
    /** Adds a copy of the first page before it, so that a step back from the first page can be detected. */
    addExitEntry: history.duplicateCurrent,
    /** Replaces the current entry, or an earlier one, with what is shown now. */
    replace(number = currentNumber) {
      currentNumber = Math.max(number, 0);
      write('replace');
    },
    /** Goes to an entry from before the page load, and calls `show` with its stack and user. */
    reopen(number: number, show: (snapshot: StackSnapshot) => void) {
      currentNumber = number;
      history.goToEntry(number, show);
    },
    /** Removes the params from all entries of logged-in users. Call this when the session ends. */
    clearParams() {
      for (const [number, snapshot] of snapshots)
        if (snapshot.ownerId !== '') snapshots.set(number, withoutParams(snapshot));
      history.clear();
    },
    /**
     * Call this while the login form for a screen is open. Stores that screen in the current entry, so that a reload
     * opens it again.
     */
    replaceWithLoginTarget(snapshot: StackSnapshot) {
      snapshots.set(currentNumber, getSnapshot());
      history.replace({ ...snapshot, number: currentNumber, previous: snapshots.get(currentNumber - 1) });
    },
    /**
     * Moves the browser back to the current entry, for example after the back button has closed a dialog. The first
     * entry has none before it, so while a dialog is open there, an additional entry takes the step back. It is added
     * only after the first touch, because browsers skip entries from before.
     */
    restorePosition() {
      if (!hasOverlay()) write('replace');
      else if (currentNumber > 0) history.goToEntry(currentNumber);
      else if (hasTouched()) history.repeatFirst(getSnapshot());
    },
  };
}
