import { getStore, peekStore, setStore } from 'app/core/storage/store';
import { isStale, newOrigin, type Origin } from 'app/core/store/account';
import { isLost } from './unlessLost';

/** What is being sent now, and under which account. */
const onTheWay = new Map<string, Origin>();

/** What the device remembers, changed in one step. */
async function change(edit: (names: readonly string[]) => readonly string[]) {
  await getStore('unsettled');
  await setStore('unsettled', edit(peekStore<string[]>('unsettled') || []));
}

const forget = (name: string) => change((names) => names.filter((other) => other !== name));

/**
 * What was sent and nobody knows the end of. The device remembers it under a name: its screen may be left, and the app
 * may end, before the answer comes.
 */
export const unsettled = {
  /** Answers whether it may be sent: not while the same is on its way, or its end unknown. */
  async begin(name: string): Promise<boolean> {
    let isNew = false;
    await change((names) => {
      isNew = !names.includes(name);
      return isNew ? [...names, name] : names;
    });
    return isNew;
  },
  /** Sends what has begun, and forgets it once its end is known. */
  async send<Answer>(name: string, send: () => Promise<Answer>): Promise<Answer> {
    const origin = newOrigin();
    onTheWay.set(name, origin);
    let isKnown = true;
    try {
      return await send();
    } catch (failure) {
      isKnown = !isLost(failure);
      throw failure;
    } finally {
      if (onTheWay.get(name) === origin) onTheWay.delete(name);
      if (isKnown && !isStale(origin)) await forget(name);
    }
  },
  /** Somebody looks where it would stand: what is still on its way may not stand there yet. */
  async look(name: string) {
    const origin = onTheWay.get(name);
    if (!origin || isStale(origin)) await forget(name);
  },
};
