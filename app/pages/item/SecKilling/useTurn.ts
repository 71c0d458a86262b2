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
    let isShown = true;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      if (!isShown) return;
      const left = (show.isCurrent ? show.firstEndAt : show.time) - (Date.now() - diffTime);
      timer = setTimeout(() => newest.current().catch(wait), left > 0 ? left : PAUSE);
    };
    wait();
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [show, diffTime]);
}
