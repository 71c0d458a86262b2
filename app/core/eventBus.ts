import type { DeviceLocation } from 'app/core/device/position';
import type { Id } from './id';

/** The app's events, with the type of their values. */
export interface Events {
  csrf: string;
  location: Partial<DeviceLocation>;
  getGiftsFinished: undefined;
  /** ID of a newly created delivery address. */
  ADDRESS_ADDED_BACK: Id;
  /**
   * ID of an order whose refund request finished after the user had left the form. Undefined if a new order was placed.
   */
  ORDER_CHANGED: Id | undefined;
  /** ID of a newly created invoice title. */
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
  /** Removes the listener after its first call. Default: true. */
  once?: boolean;
  /** Calls the listener immediately if there is a persisted value. Default: true. */
  replay?: boolean;
}

interface TriggerOptions {
  phase?: Phase;
  /** Stores the value for listeners that register later. Default: false. */
  persist?: boolean;
}

export const eventBus = {
  /** Listeners that stay after their first call, by event name and phase. */
  eventsMap: new Map<string, AnyListener[]>(),

  /** Returns an unsubscribe function. */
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

  /** Returns the last persisted value. */
  last: <Name extends EventName>(name: Name, phase: Phase = 'after') =>
    persistedValues.get(`${name}/${phase}`) as Events[Name] | undefined,

  clear(name: EventName, phase: Phase = 'after') {
    onceListeners.delete(`${name}/${phase}`);
  },
};
