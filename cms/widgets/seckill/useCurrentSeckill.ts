import { useRefetchAtSaleChange } from 'app/components/item/useRefetchAtSaleChange';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useAppState } from 'app/core/store/hooks';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { SeckillShow } from 'app/domain/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { getDiffTime } from 'app/services/system';
import { useEffect, useState } from 'react';

export interface SeckillSession extends SeckillShow {
  /** What the device's clock is ahead of the one that the sale goes by. */
  diffTime: number;
}

interface CachedSession {
  show: SeckillSession;
  /** Of the home page's refreshes when it was asked for. */
  freshCount: number;
}

/** The last answer by the strip's record: a strip that comes back into view stands at once and asks nothing. */
const cachedSessions = new WeakMap<object, CachedSession>();

/** Stands for the sale if its first request failed. */
const failedShow: SeckillSession = { isCurrent: false, time: 0, firstEndAt: 0, diffTime: 0 };

/**
 * The flash sale of these hours, once it is known; asked for again when the home page is refreshed, and when the sale
 * begins or ends.
 */
export function useCurrentSeckill(record: object, hours: string): SeckillSession | undefined {
  const [show, setShow] = useState(() => cachedSessions.get(record)?.show);
  const freshCount = useAppState(({ home }) => home.freshCount);
  const startRun = useLatestRun();
  const loadSession = async () => {
    const isLatest = startRun();
    try {
      const [response, diffTime] = await Promise.all([getCurrentSeckllingList(hours), getDiffTime()]);
      if (!isLatest()) return;
      const timed = withStructuralSharing(cachedSessions.get(record)?.show, { ...response, diffTime });
      cachedSessions.set(record, { show: timed, freshCount });
      setShow(timed);
    } catch (error) {
      // The strip keeps what it has; without anything it isn't there.
      if (isLatest()) setShow((previous = failedShow) => previous);
      throw error;
    }
  };
  // `failedShow` counts as over, so that it is requested again after a few seconds.
  const hasNext = show === failedShow || !!show?.items?.length;
  useRefetchAtSaleChange(hasNext ? show : undefined, show?.diffTime ?? 0, loadSession);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it asks for what these name
  useEffect(() => {
    if (!hours || cachedSessions.get(record)?.freshCount === freshCount) return;
    loadSession().catch((error) => console.warn('Failed to load the flash sale:', error));
    return () => void startRun();
  }, [record, hours, freshCount]);
  return show;
}
