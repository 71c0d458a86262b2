import { Toast } from 'app/components/overlay/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { pendingWrites } from 'app/core/http/pendingWrites';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { CancelledError } from 'app/core/store/action';
import { isStale } from 'app/core/store/effectOrigin';
import { useStore } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useEffect, useRef } from 'react';
import { getUnknownOutcomeText, showUnknownOutcome, type UnknownOutcome } from './showUnknownOutcome';

const TOAST_SECONDS = 4;

interface SubmitOnceOptions extends UnknownOutcome {
  /**
   * ID of the record that is changed, for writes that can't be undone. Pass `''` if there is only one record, such as
   * the user's wallet.
   *
   * The write is then also stored on the device. If the user leaves the screen or the app before the response arrives,
   * they still can't repeat it without a warning. They can change other records in the meantime.
   */
  targetId?: Id;
}

/**
 * Returns a function for writes that must not run twice, such as payments: `await submitOnce(() => dispatch(...))`.
 *
 * If the response is lost, the user is told that the write may have succeeded, and where to look for the result. They
 * can't submit again before they have looked. The promise then rejects with a `CancelledError`, so that the code after
 * `await` doesn't run.
 */
export function useSubmitOnce({ actionName, resultScreen, targetId }: SubmitOnceOptions) {
  const { getState } = useStore();
  const isMounted = useIsMounted();
  const getIsFocused = useGetIsFocused();
  const isBlocked = useRef(false);
  const getWriteKey = () =>
    targetId === undefined ? undefined : `${getState().user.userId} ${actionName} ${targetId}`;

  const reportUnknownOutcome = (name?: string, isEarlierAttempt = true) => {
    isBlocked.current = true;
    const openResultScreen = () => {
      isBlocked.current = false;
      if (name) void pendingWrites.forget(name);
      return resultScreen?.open();
    };
    // If the user has left the screen, show only a toast, because the dialog's button would take them away from the new
    // screen.
    if (!isMounted())
      Toast.info(getUnknownOutcomeText({ actionName, resultScreen, isEarlierAttempt }), TOAST_SECONDS);
    else if (resultScreen)
      showUnknownOutcome({
        actionName,
        isEarlierAttempt,
        resultScreen: { ...resultScreen, open: openResultScreen },
      });
    // If no screen shows the result, the user can submit again after closing this dialog. Without a `targetId`, they
    // have to leave the screen first.
    else showUnknownOutcome({ actionName, isEarlierAttempt, onDismiss: name ? openResultScreen : undefined });
  };
  const cancelSubmit = (name?: string, error?: RequestError): never => {
    // Don't show this to another user who has logged in since.
    if (!isStale(error?.origin)) reportUnknownOutcome(name, !error);
    throw new CancelledError();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: warns the user when the screen opens, and only then
  useEffect(() => {
    const name = getWriteKey();
    if (name)
      void pendingWrites
        .isUnknown(name)
        .then((isUnknown) => isUnknown && getIsFocused() && reportUnknownOutcome(name));
  }, []);

  return async <Result>(send: () => Promise<Result>): Promise<Result> => {
    const name = getWriteKey();
    if (isBlocked.current) return cancelSubmit(name);
    if (!name) return handleUnknownOutcome(send, (error) => cancelSubmit(name, error));
    const blockedBy = await pendingWrites.begin(name);
    if (blockedBy === 'unknown') return cancelSubmit(name);
    if (blockedBy) {
      Toast.info(`刚才的${actionName}还在提交，请稍候`, TOAST_SECONDS);
      throw new CancelledError();
    }
    const result = await handleUnknownOutcome(
      () => pendingWrites.send(name, send),
      (error) => cancelSubmit(name, error),
    );
    // Tell users who have left the screen that the write has succeeded. If the result is something other than `true`,
    // the caller has to explain it.
    if (result === true && !isMounted()) Toast.info(`刚才的${actionName}已经成功`, TOAST_SECONDS);
    return result;
  };
}
