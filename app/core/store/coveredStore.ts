import type { AppStore } from './createApp';

/**
 * The store as one screen sees it. While the screen is covered it keeps the state it had, so that nobody draws what
 * nobody sees; uncovered, it catches up at once.
 */
export function createCoveredStore(store: AppStore) {
  const listeners = new Set<() => void>();
  let covered = false;
  let frozen = store.getState();
  let unsubscribe: (() => void) | undefined;
  const notify = () => {
    if (!covered) for (const listener of [...listeners]) listener();
  };
  return {
    dispatch: store.dispatch,
    getState: () => (covered ? frozen : store.getState()),
    subscribe(listener: () => void) {
      listeners.add(listener);
      unsubscribe ??= store.subscribe(notify);
      return () => {
        listeners.delete(listener);
        if (listeners.size > 0) return;
        unsubscribe?.();
        unsubscribe = undefined;
      };
    },
    setCovered(next: boolean) {
      if (next === covered) return;
      if (next) frozen = store.getState();
      covered = next;
      notify();
    },
  };
}
