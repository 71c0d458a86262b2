import type { AppStore } from './createApp';

/**
 * Creates the store that a single screen uses. While another screen covers it, the state is frozen, so that its
 * components don't re-render. They catch up as soon as the screen is visible again.
 */
export function createCoveredStore(store: AppStore) {
  const listeners = new Set<() => void>();
  let isCovered = false;
  let frozen = store.getState();
  let unsubscribe: (() => void) | undefined;
  const notify = () => {
    if (!isCovered) for (const listener of [...listeners]) listener();
  };
  return {
    dispatch: store.dispatch,
    getState: () => (isCovered ? frozen : store.getState()),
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
    setCovered(isCoveredNow: boolean) {
      if (isCoveredNow === isCovered) return;
      if (isCoveredNow) frozen = store.getState();
      isCovered = isCoveredNow;
      notify();
    },
  };
}
