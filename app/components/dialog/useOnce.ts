import { unlessLost } from 'app/core/http/unlessLost';
import { Dropped } from 'app/core/store/action';
import { useRef } from 'react';
import { type Doubt, tellUnknown } from './tellUnknown';

/**
 * For what must not be done twice: `await once(() => dispatch(...))` goes on only when an answer came. Otherwise it tells
 * that nobody knows what became of it, leads to where it would stand, and sends nothing more until somebody has looked.
 */
export function useOnce({ act, place }: Doubt) {
  const isInDoubt = useRef(false);

  const tell = (): never => {
    isInDoubt.current = true;
    const look = () => {
      isInDoubt.current = false;
      return place?.open();
    };
    tellUnknown({ act, place: place && { ...place, open: look } });
    throw new Dropped();
  };

  return async <Answer>(send: () => Promise<Answer>): Promise<Answer> =>
    isInDoubt.current ? tell() : unlessLost(send, tell);
}
