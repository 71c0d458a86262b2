import { Toast } from 'app/components/overlay/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { pendingWrites } from 'app/core/http/pendingWrites';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { isStale } from 'app/core/store/account';
import { CancelledError } from 'app/core/store/action';
import { useStore } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { useEffect, useRef } from 'react';
import { getUnknownOutcomeText, showUnknownOutcome, type UnknownOutcome } from './showUnknownOutcome';

const TOAST_SECONDS = 4;

interface SubmitOnceOptions extends UnknownOutcome {
  /**
   * What it is done to, where nothing takes it back; the empty text where there is only one, as the own wallet. Whoever
   * leaves the screen, or the app, before the answer has come and does the same again is told too, until they have
   * looked. Something else can be done meanwhile.
   */
  targetId?: Id;
}

/**
 * For what must not be done twice: `await once(() => dispatch(...))` goes on only when an answer came. Otherwise it tells
 * that nobody knows what became of it, leads to where it would stand, and sends nothing more until somebody has looked.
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
    // Whoever has left is told where they are, and led nowhere.
    if (!isMounted())
      Toast.info(getUnknownOutcomeText({ actionName, resultScreen, isEarlierAttempt }), TOAST_SECONDS);
    else if (resultScreen)
      showUnknownOutcome({
        actionName,
        isEarlierAttempt,
        resultScreen: { ...resultScreen, open: openResultScreen },
      });
    // Where nothing shows it, nobody can do more than read this.
    else showUnknownOutcome({ actionName, isEarlierAttempt, onDismiss: name ? openResultScreen : undefined });
  };
  const cancelSubmit = (name?: string, error?: RequestError): never => {
    // It is nothing to tell whoever has logged in since.
    if (!isStale(error?.origin)) reportUnknownOutcome(name, !error);
    throw new CancelledError();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back hears of it at once, and only then
  useEffect(() => {
    const name = getWriteKey();
    if (name)
      void pendingWrites
        .isUnknown(name)
        .then((isUnknown) => isUnknown && getIsFocused() && reportUnknownOutcome(name));
  }, []);

  return async <Answer>(send: () => Promise<Answer>): Promise<Answer> => {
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
    // The next one of its kind may be in sight. What more than a yes means is told by whoever can read it.
    if (result === true && !isMounted()) Toast.info(`刚才的${actionName}已经成功`, TOAST_SECONDS);
    return result;
  };
}
