import type { AppStore } from './createApp';

/**
 * Creates the store that a single screen uses. While another screen covers it, the state is frozen, so that its
 * components don't re-render. They catch up as soon as the screen is visible again.
 */
export function createScreenStore(store: AppStore) {
  const listeners = new Set<() => void>();
  let isFrozen = false;
  let frozenState = store.getState();
  let unsubscribe: (() => void) | undefined;
  const notify = () => {
    if (!isFrozen) for (const listener of [...listeners]) listener();
  };
  return {
    dispatch: store.dispatch,
    getState: () => (isFrozen ? frozenState : store.getState()),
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
    setFrozen(shouldFreeze: boolean) {
      if (shouldFreeze === isFrozen) return;
      if (shouldFreeze) frozenState = store.getState();
      isFrozen = shouldFreeze;
      notify();
    },
  };
}
