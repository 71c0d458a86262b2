import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { runAt } from 'app/core/runAt';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import type { SeckillShow } from 'app/domain/flashSale';
import { useEffect, useRef, useState } from 'react';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Refetches when the sale starts or ends. If that fails, or the server still returns the old sale, it retries with
 * increasing delays while the screen is visible, and when the user returns to the screen or the network is back.
 */
export function useRefetchAtSaleChange(
  sale: Pick<SeckillShow, 'isCurrent' | 'time' | 'firstEndAt'> | undefined,
  diffTime: number,
  refetch: () => Promise<unknown>,
) {
  const [attempts, setAttempts] = useState({ sale, times: 0 });
  const attemptCount = attempts.sale === sale ? attempts.times : 0;
  const getIsFocused = useGetIsFocused();
  const refetchAndCount = async () => {
    await asBackgroundRefresh(refetch).catch(() => {});
    setAttempts({ sale, times: attemptCount + 1 });
  };
  const latest = useRef(refetchAndCount);
  latest.current = refetchAndCount;
  useAutoRetry(refetchAndCount, attemptCount > 0);
  useEffect(() => {
    if (!sale) return undefined;
    const changesAt = (sale.isCurrent ? sale.firstEndAt : sale.time) + diffTime;
    const now = Date.now();
    const retryDelay = Math.min(FIRST_PAUSE_MS * 2 ** attemptCount, LONGEST_PAUSE_MS);
    return runAt(changesAt > now ? changesAt : now + retryDelay, () => {
      if (attemptCount === 0 || getIsFocused()) void latest.current();
    });
  }, [sale, diffTime, attemptCount, getIsFocused]);
}
