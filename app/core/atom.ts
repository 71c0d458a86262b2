import { useSyncExternalStore } from 'react';

/** A value outside the Redux store that components can subscribe to with `useAtom`. */
export interface Atom<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

export function createAtom<Value>(initial: Value): Atom<Value> {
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

export const useAtom = <Value>({ subscribe, get }: Pick<Atom<Value>, 'get' | 'subscribe'>): Value =>
  useSyncExternalStore(subscribe, get);
