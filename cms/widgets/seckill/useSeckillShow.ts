import { useRefetchAtSaleChange } from 'app/components/item/useRefetchAtSaleChange';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useAppState } from 'app/core/store/hooks';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { SeckillShow } from 'app/records/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { getDiffTime } from 'app/services/system';
import { useEffect, useState } from 'react';

export interface TimedShow extends SeckillShow {
  /** What the device's clock is ahead of the one that the sale goes by. */
  diffTime: number;
}

interface Seen {
  show: TimedShow;
  /** Of the home page's refreshes when it was asked for. */
  freshCount: number;
}

/** The last answer by the strip's record: a strip that comes back into view stands at once and asks nothing. */
const seen = new WeakMap<object, Seen>();

/** Stands for the sale if its first request failed. */
const failedShow: TimedShow = { isCurrent: false, time: 0, firstEndAt: 0, diffTime: 0 };

/**
 * The flash sale of these hours, once it is known; asked for again when the home page is refreshed, and when the sale
 * begins or ends.
 */
export function useSeckillShow(record: object, hours: string): TimedShow | undefined {
  const [show, setShow] = useState(() => seen.get(record)?.show);
  const freshCount = useAppState(({ home }) => home.freshCount);
  const begin = useLatestRun();
  const ask = async () => {
    const isNewest = begin();
    try {
      const [answer, diffTime] = await Promise.all([getCurrentSeckllingList(hours), getDiffTime()]);
      if (!isNewest()) return;
      const timed = withStructuralSharing(seen.get(record)?.show, { ...answer, diffTime });
      seen.set(record, { show: timed, freshCount });
      setShow(timed);
    } catch (failure) {
      // The strip keeps what it has; without anything it isn't there.
      if (isNewest()) setShow((before = failedShow) => before);
      throw failure;
    }
  };
  // `failedShow` counts as over, so that it is requested again after a few seconds.
  const hasNext = show === failedShow || !!show?.items?.length;
  useRefetchAtSaleChange(hasNext ? show : undefined, show?.diffTime ?? 0, ask);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it asks for what these name
  useEffect(() => {
    if (!hours || seen.get(record)?.freshCount === freshCount) return;
    ask().catch((failure) => console.warn('The flash sale did not come:', failure));
    return () => void begin();
  }, [record, hours, freshCount]);
  return show;
}
