import { Toast } from 'app/components/kit/Toast';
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
import { type Doubt, doubtText, showUnknownOutcome } from './showUnknownOutcome';

const TOLD_SECONDS = 4;

interface Once extends Doubt {
  /**
   * What it is done to, where nothing takes it back; the empty text where there is only one, as the own wallet. Whoever
   * leaves the screen, or the app, before the answer has come and does the same again is told too, until they have
   * looked. Something else can be done meanwhile.
   */
  to?: Id;
}

/**
 * For what must not be done twice: `await once(() => dispatch(...))` goes on only when an answer came. Otherwise it tells
 * that nobody knows what became of it, leads to where it would stand, and sends nothing more until somebody has looked.
 */
export function useSubmitOnce({ act, place, to }: Once) {
  const { getState } = useStore();
  const isOpen = useIsMounted();
  const isInSight = useGetIsFocused();
  const isInDoubt = useRef(false);
  const nameNow = () => (to === undefined ? undefined : `${getState().user.userId} ${act} ${to}`);

  const tell = (name?: string, isFormer = true) => {
    isInDoubt.current = true;
    const look = () => {
      isInDoubt.current = false;
      if (name) void pendingWrites.forget(name);
      return place?.open();
    };
    // Whoever has left is told where they are, and led nowhere.
    if (!isOpen()) Toast.info(doubtText({ act, place, isFormer }), TOLD_SECONDS);
    else if (place) showUnknownOutcome({ act, isFormer, place: { ...place, open: look } });
    // Where nothing shows it, nobody can do more than read this.
    else showUnknownOutcome({ act, isFormer, onDismiss: name ? look : undefined });
  };
  const giveUp = (name?: string, lost?: RequestError): never => {
    // It is nothing to tell whoever has logged in since.
    if (!isStale(lost?.origin)) tell(name, !lost);
    throw new CancelledError();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back hears of it at once, and only then
  useEffect(() => {
    const name = nameNow();
    if (name) void pendingWrites.isUnknown(name).then((isUnknown) => isUnknown && isInSight() && tell(name));
  }, []);

  return async <Answer>(send: () => Promise<Answer>): Promise<Answer> => {
    const name = nameNow();
    if (isInDoubt.current) return giveUp(name);
    if (!name) return handleUnknownOutcome(send, (lost) => giveUp(name, lost));
    const hindrance = await pendingWrites.begin(name);
    if (hindrance === 'unknown') return giveUp(name);
    if (hindrance) {
      Toast.info(`刚才的${act}还在提交，请稍候`, TOLD_SECONDS);
      throw new CancelledError();
    }
    const answer = await handleUnknownOutcome(
      () => pendingWrites.send(name, send),
      (lost) => giveUp(name, lost),
    );
    // The next one of its kind may be in sight. What more than a yes means is told by whoever can read it.
    if (answer === true && !isOpen()) Toast.info(`刚才的${act}已经成功`, TOLD_SECONDS);
    return answer;
  };
}
