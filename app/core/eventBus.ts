import type { CheckedLocation } from 'app/core/device/position';
import type { Id } from './id';

/** The app's events and what they carry. */
export interface Events {
  csrf: string;
  location: Partial<CheckedLocation>;
  getGiftsFinished: undefined;
  /** The id of a delivery address that was just created. */
  ADDRESS_ADDED_BACK: Id;
  /** An order changed after the screen that sent the change had closed; without an id it is a new one. */
  ORDER_CHANGED: Id | undefined;
  /** The id of an invoice title that was just created. */
  INVOICE_ADDED_BACK: Id;
}
type EventName = keyof Events;
type Phase = 'before' | 'after';
type Listener<Name extends EventName> = (value: Events[Name]) => void;
type AnyListener = (value: never) => void;

const onceListeners = new Map<string, AnyListener[]>();
const persistedValues = new Map<string, unknown>();

const add = (lists: Map<string, AnyListener[]>, key: string, listener: AnyListener) =>
  lists.set(key, [...(lists.get(key) ?? []), listener]);

interface RegisterOptions<Name extends EventName> {
  phase?: Phase;
  callback: Listener<Name>;
  /** Called at the next trigger only. */
  once?: boolean;
  /** Called at once with a value that was published before and kept. */
  replay?: boolean;
}

interface TriggerOptions {
  phase?: Phase;
  /** Keeps the value for listeners that register later. */
  persist?: boolean;
}

export const eventBus = {
  /** The permanent listeners by event name and phase. */
  eventsMap: new Map<string, AnyListener[]>(),

  /** Answers a function that removes the listener. */
  register<Name extends EventName>(
    name: Name,
    { phase = 'after', callback, once = true, replay = true }: RegisterOptions<Name>,
  ): () => void {
    const key = `${name}/${phase}`;
    if (replay && persistedValues.has(key)) {
      callback(persistedValues.get(key) as Events[Name]);
      if (once) return () => {};
    }
    const lists = once ? onceListeners : eventBus.eventsMap;
    add(lists, key, callback);
    return () => {
      lists.set(key, lists.get(key)?.filter((listener) => listener !== callback) ?? []);
    };
  },

  trigger<Name extends EventName>(
    name: Name,
    value: Events[Name],
    { phase = 'after', persist = false }: TriggerOptions = {},
  ) {
    const key = `${name}/${phase}`;
    if (persist) persistedValues.set(key, value);
    const listeners = [...(eventBus.eventsMap.get(key) ?? []), ...(onceListeners.get(key) ?? [])];
    onceListeners.delete(key);
    for (const listener of listeners as Listener<Name>[]) listener(value);
  },

  /** The value that was published last and kept. */
  last: <Name extends EventName>(name: Name, phase: Phase = 'after') =>
    persistedValues.get(`${name}/${phase}`) as Events[Name] | undefined,

  clear(name: EventName, phase: Phase = 'after') {
    onceListeners.delete(`${name}/${phase}`);
  },
};
