import { changeStore, getStore } from 'app/core/storage/deviceStore';
import { createOrigin, isStale } from 'app/core/store/effectOrigin';
import { isOutcomeUnknown } from './unknownOutcome';

/** After this long, we assume that the user is repeating the write on purpose. */
const EXPIRY_MS = 24 * 3_600_000;

/** Start time of each write, by its name. */
type StartTimes = Readonly<Record<string, number>>;

/** Names of writes that are in flight. They aren't stored, because a restart of the app loses the responses. */
const inFlight = new Set<string>();

const withoutExpired = (stored: StartTimes | ''): StartTimes =>
  Object.fromEntries(Object.entries(stored).filter(([, at]) => Date.now() - at < EXPIRY_MS));

const change = (edit: (startTimes: StartTimes) => StartTimes) =>
  changeStore<StartTimes>('unsettled', (stored) => edit(withoutExpired(stored)));

/**
 * Remembers writes until their outcome is known, so that the user can't repeat them by accident. They are stored on the
 * device, because the user may leave the screen, log out or close the app before the response arrives. Name each write
 * after the user, the action and the record that it changes.
 */
export const pendingWrites = {
  /**
   * Call this before sending a write. Returns why it must not be sent: `'sending'` if the same write is in flight,
   * `'unknown'` if its outcome is unknown. Otherwise returns undefined and marks it as started.
   */
  async begin(name: string): Promise<'sending' | 'unknown' | undefined> {
    let isNew = false;
    await change((startTimes) => {
      isNew = !(name in startTimes);
      if (isNew) inFlight.add(name);
      return { [name]: Date.now(), ...startTimes };
    });
    if (isNew) return undefined;
    return inFlight.has(name) ? 'sending' : 'unknown';
  },

  /** Whether the user should check the result of an earlier attempt before trying again. */
  isUnknown: async (name: string) =>
    name in withoutExpired(await getStore<StartTimes>('unsettled')) && !inFlight.has(name),

  /** Sends a write that `begin` has marked as started, and forgets it once its outcome is known. */
  async send<Result>(name: string, send: () => Promise<Result>): Promise<Result> {
    const origin = createOrigin();
    let isKnown = true;
    try {
      return await send();
    } catch (failure) {
      // If the user has changed, the error may only mean that the call was cancelled, so the write may have succeeded.
      isKnown = !isOutcomeUnknown(failure) && !isStale(origin);
      throw failure;
    } finally {
      inFlight.delete(name);
      if (isKnown) await pendingWrites.forget(name);
    }
  },

  /** Call this when the user has checked the result, or wants to repeat the write anyway. */
  forget: (name: string) => change(({ [name]: _, ...others }) => others),
};
