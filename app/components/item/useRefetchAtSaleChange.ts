import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { runAt } from 'app/core/runAt';
import { asBackgroundRefresh } from 'app/core/store/account';
import type { SeckillShow } from 'app/records/flashSale';
import { useEffect, useRef, useState } from 'react';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Asks again when the sale begins or ends. While that fails, or the server still returns the old sale, it retries after
 * growing pauses, but only while the screen is in sight, and as soon as the user returns to it or the network is back.
 */
export function useRefetchAtSaleChange(
  show: Pick<SeckillShow, 'isCurrent' | 'time' | 'firstEndAt'> | undefined,
  diffTime: number,
  askAgain: () => Promise<unknown>,
) {
  const [tried, setTried] = useState({ show, times: 0 });
  const tries = tried.show === show ? tried.times : 0;
  const isInSight = useGetIsFocused();
  const ask = async () => {
    await asBackgroundRefresh(askAgain).catch(() => {});
    setTried({ show, times: tries + 1 });
  };
  const newest = useRef(ask);
  newest.current = ask;
  useAutoRetry(ask, tries > 0);
  useEffect(() => {
    if (!show) return undefined;
    const turn = (show.isCurrent ? show.firstEndAt : show.time) + diffTime;
    const now = Date.now();
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** tries, LONGEST_PAUSE_MS);
    return runAt(turn > now ? turn : now + pause, () => {
      if (tries === 0 || isInSight()) void newest.current();
    });
  }, [show, diffTime, tries, isInSight]);
}
