import { RequestError } from './httpClient';

/** Whether a write failed without a clear response, so that it may have succeeded anyway. */
export const isOutcomeUnknown = (failure: unknown): failure is RequestError =>
  failure instanceof RequestError && failure.isOutcomeUnknown;

const handledErrors = new WeakSet<RequestError>();

/** Whether a caller of `handleUnknownOutcome` deals with this error. The global error handler then shows nothing. */
export const isHandledByCaller = (failure: RequestError) => handledErrors.has(failure);

/**
 * For writes that must not run twice. If the response is lost, the write may still have succeeded, so
 * `onUnknownOutcome` decides what to return, for example by checking the server. It may also rethrow the error.
 */
export async function handleUnknownOutcome<Result, Fallback>(
  send: () => Promise<Result>,
  onUnknownOutcome: (failure: RequestError) => Fallback,
): Promise<Result | Awaited<Fallback>> {
  try {
    return await send();
  } catch (error) {
    if (!isOutcomeUnknown(error)) throw error;
    handledErrors.add(error);
    try {
      return await onUnknownOutcome(error);
    } catch (failure) {
      if (failure === error) handledErrors.delete(error);
      throw failure;
    }
  }
}

/**
 * For writes whose result can be found on the server. If the response is lost, resolves to what `findResult` returns,
 * or rejects if it finds nothing.
 */
export const recoverFromServer = <Result, Found>(
  send: () => Promise<Result>,
  findResult: () => Promise<Found>,
) =>
  handleUnknownOutcome(send, async (error) => {
    const result = await findResult().catch(() => undefined);
    if (!result) throw error;
    return result;
  });

/**
 * Whether a record from the server contains all submitted values, which means that the write succeeded. Empty values
 * may be missing in the record.
 */
export function hasSubmittedValues(submitted: object, record: object = {}): boolean {
  const saved = new Map<string, unknown>(Object.entries(record));
  return Object.entries(submitted).every(
    ([field, value]) => String(value || '') === String(saved.get(field) || ''),
  );
}

/** For writes that resolve to whether they succeeded. If the response is lost, `check` asks the server instead. */
export const verifyOnServer = (send: () => Promise<boolean>, check: () => Promise<boolean>) =>
  handleUnknownOutcome(send, (error) =>
    check().catch(() => {
      throw error;
    }),
  );
