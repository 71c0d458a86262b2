import { Toast } from 'app/components/kit/Toast';
import type { RequestError } from 'app/core/http/httpClient';
import { unlessLost } from 'app/core/http/unlessLost';
import { unsettled } from 'app/core/http/unsettled';
import type { Id } from 'app/core/id';
import { isStale } from 'app/core/store/account';
import { Dropped } from 'app/core/store/action';
import { useStore } from 'app/core/store/hooks';
import { useIsOpen } from 'app/core/useIsOpen';
import { useRef } from 'react';
import { type Doubt, doubtText, tellUnknown } from './tellUnknown';

const TOLD_SECONDS = 4;

interface Once extends Doubt {
  /**
   * What it is done to, where nothing takes it back: whoever leaves the screen, or the app, before the answer has come
   * and does the same again is told too, until they have looked. Something else can be done meanwhile.
   */
  to?: Id;
}

/**
 * For what must not be done twice: `await once(() => dispatch(...))` goes on only when an answer came. Otherwise it tells
 * that nobody knows what became of it, leads to where it would stand, and sends nothing more until somebody has looked.
 */
export function useOnce({ act, place, to }: Once) {
  const { getState } = useStore();
  const isOpen = useIsOpen();
  const isInDoubt = useRef(false);

  const tell = (name?: string, lost?: RequestError): never => {
    // It is nothing to tell whoever has logged in since.
    if (isStale(lost?.origin)) throw new Dropped();
    isInDoubt.current = true;
    const look = () => {
      isInDoubt.current = false;
      if (name) void unsettled.forget(name);
      return place?.open();
    };
    // Whoever has left is told where they are, and led nowhere.
    if (!isOpen()) Toast.info(doubtText({ act, place }), TOLD_SECONDS);
    else if (place) tellUnknown({ act, place: { ...place, open: look } });
    // Where nothing shows it, nobody can do more than read this.
    else tellUnknown({ act, onDismiss: name ? look : undefined });
    throw new Dropped();
  };

  return async <Answer>(send: () => Promise<Answer>): Promise<Answer> => {
    const name = to === undefined ? undefined : `${getState().user.userId} ${act} ${to}`;
    if (isInDoubt.current) return tell(name);
    if (!name) return unlessLost(send, (lost) => tell(name, lost));
    const hindrance = await unsettled.begin(name);
    if (hindrance === 'unknown') return tell(name);
    if (hindrance) {
      Toast.info(`刚才的${act}还在提交，请稍候`, TOLD_SECONDS);
      throw new Dropped();
    }
    return unlessLost(
      () => unsettled.send(name, send),
      (lost) => tell(name, lost),
    );
  };
}
