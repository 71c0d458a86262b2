import { RequestError } from './httpClient';

/** Whether something may have been done although no answer says so. */
export const isOutcomeUnknown = (failure: unknown): failure is RequestError =>
  failure instanceof RequestError && failure.isLost;

const taken = new WeakSet<RequestError>();

/** Whether somebody has waited for it, and tells by themselves that nobody knows what came of it. */
export const isHandledByCaller = (failure: RequestError) => taken.has(failure);

/**
 * For what must not happen twice. When it may have been done although no answer says so, `whenLost` answers in its place:
 * from what the server shows, or that nobody knows.
 */
export async function handleUnknownOutcome<Answer, Otherwise>(
  ask: () => Promise<Answer>,
  whenLost: (failure: RequestError) => Otherwise,
): Promise<Answer | Awaited<Otherwise>> {
  try {
    return await ask();
  } catch (lost) {
    if (!isOutcomeUnknown(lost)) throw lost;
    taken.add(lost);
    try {
      return await whenLost(lost);
    } catch (failure) {
      if (failure === lost) taken.delete(lost);
      throw failure;
    }
  }
}

/**
 * For what a look can tell: an answer that got lost is no failure when it was done all the same. What `look` sees of that
 * takes the answer's place.
 */
export const recoverFromServer = <Answer, Seen>(ask: () => Promise<Answer>, look: () => Promise<Seen>) =>
  handleUnknownOutcome(ask, async (lost) => {
    const seen = await look().catch(() => undefined);
    if (!seen) throw lost;
    return seen;
  });

/** Whether a record has all that was sent of it; the server may leave out what is empty. */
export function hasSubmittedValues(sent: object, record: object = {}): boolean {
  const kept = new Map<string, unknown>(Object.entries(record));
  return Object.entries(sent).every(
    ([field, value]) => String(value || '') === String(kept.get(field) || ''),
  );
}

/** For what shows where it stands: when no answer came, looks whether it is there. */
export const verifyOnServer = (ask: () => Promise<boolean>, look: () => Promise<boolean>) =>
  handleUnknownOutcome(ask, (lost) =>
    look().catch(() => {
      throw lost;
    }),
  );
