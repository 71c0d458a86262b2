import { useRefetchAtSaleChange } from 'app/components/item/useRefetchAtSaleChange';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useAppState } from 'app/core/store/hooks';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { SeckillShow } from 'app/domain/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { getDiffTime } from 'app/services/system';
import { useEffect, useState } from 'react';

interface CurrentSale extends SeckillShow {
  /** Clock offset for the countdown, in ms. See `getDiffTime`. */
  diffTime: number;
}

interface CachedSale {
  sale: CurrentSale;
  /** The home page's `freshCount` when the sale was requested. If it has changed since, the sale is loaded again. */
  freshCount: number;
}

/** The last response for each widget, so that a widget that is mounted again shows the sale without a request. */
const cachedSales = new WeakMap<object, CachedSale>();

/** A placeholder for the sale if the first request has failed. It has no items, so the widget is hidden. */
const failedSale: CurrentSale = { isCurrent: false, time: 0, firstEndAt: 0, diffTime: 0 };

/**
 * Loads the flash sale for these hours. Reloads it when the home page is refreshed, and when the sale starts or ends.
 */
export function useCurrentSeckill(record: object, hours: string): CurrentSale | undefined {
  const [sale, setSale] = useState(() => cachedSales.get(record)?.sale);
  const freshCount = useAppState(({ home }) => home.freshCount);
  const startRun = useLatestRun();
  const loadSale = async () => {
    const isLatest = startRun();
    try {
      const [response, diffTime] = await Promise.all([getCurrentSeckllingList(hours), getDiffTime()]);
      if (!isLatest()) return;
      const newSale = withStructuralSharing(cachedSales.get(record)?.sale, { ...response, diffTime });
      cachedSales.set(record, { sale: newSale, freshCount });
      setSale(newSale);
    } catch (error) {
      // Keep the current sale. If there is none, `failedSale` hides the widget.
      if (isLatest()) setSale((previous = failedSale) => previous);
      throw error;
    }
  };
  // `failedSale` looks like a sale that is over, so it is requested again after a few seconds.
  const hasNext = sale === failedSale || !!sale?.items?.length;
  useRefetchAtSaleChange(hasNext ? sale : undefined, sale?.diffTime ?? 0, loadSale);
  // biome-ignore lint/correctness/useExhaustiveDependencies: load a sale for each combination
  useEffect(() => {
    if (!hours || cachedSales.get(record)?.freshCount === freshCount) return;
    loadSale().catch((error) => console.warn('Flash sale failed to load:', error));
    return () => void startRun();
  }, [record, hours, freshCount]);
  return sale;
}
