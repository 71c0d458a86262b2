import { changeStore, getStore } from 'app/core/storage/deviceStore';
import { isStale, newOrigin } from 'app/core/store/account';
import { isOutcomeUnknown } from './unknownOutcome';

/** Whoever does the same again later than this means it. */
const REMEMBERED_MS = 24 * 3_600_000;

/** When each was begun, by its name. */
type Begun = Readonly<Record<string, number>>;

/** What this run of the app waits for. */
const onTheWay = new Set<string>();

/** What still counts of what the device has kept. */
const remembered = (kept: Begun | ''): Begun =>
  Object.fromEntries(Object.entries(kept).filter(([, at]) => Date.now() - at < REMEMBERED_MS));

const change = (edit: (begun: Begun) => Begun) =>
  changeStore<Begun>('unsettled', (kept) => edit(remembered(kept)));

/**
 * What was sent and nobody knows the end of. The device remembers it under a name, which says whose it is: its screen may
 * be left, the login may change and the app may end before the answer comes.
 */
export const pendingWrites = {
  /** Answers what hinders it: the same is on its way, or nobody knows its end. Otherwise it counts as begun. */
  async begin(name: string): Promise<'sending' | 'unknown' | undefined> {
    let isNew = false;
    await change((begun) => {
      isNew = !(name in begun);
      if (isNew) onTheWay.add(name);
      return { [name]: Date.now(), ...begun };
    });
    if (isNew) return undefined;
    return onTheWay.has(name) ? 'sending' : 'unknown';
  },

  /** Whether somebody should look where it would stand, before they do it again. */
  isUnknown: async (name: string) =>
    name in remembered(await getStore<Begun>('unsettled')) && !onTheWay.has(name),

  /** Sends what has begun, and forgets it once its end is known. */
  async send<Answer>(name: string, send: () => Promise<Answer>): Promise<Answer> {
    const origin = newOrigin();
    let isKnown = true;
    try {
      return await send();
    } catch (failure) {
      // What another person's app has dropped may have been done.
      isKnown = !isOutcomeUnknown(failure) && !isStale(origin);
      throw failure;
    } finally {
      onTheWay.delete(name);
      if (isKnown) await pendingWrites.forget(name);
    }
  },

  /** Somebody has looked where it would stand, or wants it once more. */
  forget: (name: string) => change(({ [name]: _, ...others }) => others),
};
