import { useRefetchAtSaleChange } from 'app/components/item/useRefetchAtSaleChange';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useAppState } from 'app/core/store/hooks';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { SeckillShow } from 'app/domain/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { getDiffTime } from 'app/services/system';
import { useEffect, useState } from 'react';

export interface SeckillSession extends SeckillShow {
  /** How far the device's clock is ahead of the time that sale countdowns use, in ms. */
  diffTime: number;
}

interface CachedSession {
  show: SeckillSession;
  /** The home page's `freshCount` when the sale was requested. If it has changed since, the sale is loaded again. */
  freshCount: number;
}

/** The last response for each widget, so that a widget that is mounted again shows it without a request. */
const cachedSessions = new WeakMap<object, CachedSession>();

/** Used instead of a sale if the first request has failed. */
const failedShow: SeckillSession = { isCurrent: false, time: 0, firstEndAt: 0, diffTime: 0 };

/**
 * Loads the flash sale for these hours. Reloads it when the home page is refreshed, and when the sale starts or ends.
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
      // Keep the current sale. If there is none, `failedShow` hides the strip.
      if (isLatest()) setShow((previous = failedShow) => previous);
      throw error;
    }
  };
  // `failedShow` looks like a sale that is over, so it is requested again after a few seconds.
  const hasNext = show === failedShow || !!show?.items?.length;
  useRefetchAtSaleChange(hasNext ? show : undefined, show?.diffTime ?? 0, loadSession);
  // biome-ignore lint/correctness/useExhaustiveDependencies: load a sale for each combination
  useEffect(() => {
    if (!hours || cachedSessions.get(record)?.freshCount === freshCount) return;
    loadSession().catch((error) => console.warn('Flash sale failed to load:', error));
    return () => void startRun();
  }, [record, hours, freshCount]);
  return show;
}
