import { useSyncExternalStore } from 'react';

/** A value outside of the store that components draw. */
export interface Cell<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

export function createCell<Value>(initial: Value): Cell<Value> {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next) {
      value = next;
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const useCell = <Value>({ subscribe, get }: Pick<Cell<Value>, 'get' | 'subscribe'>): Value =>
  useSyncExternalStore(subscribe, get);
