import { useCallback, useState } from 'react';
import type { DesignWidgetRecord } from './records';

/** Where a page ends for now: with the first widget that is still to find its height. */
export function useHolds(layout: readonly DesignWidgetRecord[]) {
  const [holders, setHolders] = useState<readonly { key: string }[]>([]);
  /** Holds the page at the widget of that key. Answers a function that lets it go on. */
  const hold = useCallback((key: string) => {
    const holder = { key };
    setHolders((before) => [...before, holder]);
    return () => setHolders((before) => before.filter((other) => other !== holder));
  }, []);
  const end = holders.length
    ? layout.findIndex(({ key }) => holders.some((holder) => holder.key === key))
    : -1;
  return { hold, isInSight: (position: number) => end < 0 || position <= end };
}
