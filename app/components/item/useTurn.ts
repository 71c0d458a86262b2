import { atTime } from 'app/core/atTime';
import { asRenewal } from 'app/core/store/account';
import type { SeckillShow } from 'app/records/flashSale';
import { useEffect, useRef } from 'react';

const PAUSE = 5000;

/** Asks again when the sale begins or ends, and then until the mall has answered and says so too. */
export function useTurn(
  show: Pick<SeckillShow, 'isCurrent' | 'time' | 'firstEndAt'> | undefined,
  diffTime: number,
  askAgain: () => Promise<unknown>,
) {
  const newest = useRef(askAgain);
  newest.current = askAgain;
  useEffect(() => {
    if (!show) return undefined;
    const turn = (show.isCurrent ? show.firstEndAt : show.time) + diffTime;
    let isShown = true;
    let stop = () => {};
    const wait = () => {
      if (!isShown) return;
      const now = Date.now();
      stop = atTime(turn > now ? turn : now + PAUSE, () => asRenewal(newest.current).catch(wait));
    };
    wait();
    return () => {
      isShown = false;
      stop();
    };
  }, [show, diffTime]);
}
