import { useCallback, useState } from 'react';
import type { DesignWidgetRecord } from './records';

/** Widgets that are still to find their height hold those below them. */
export function useHolds(layout: readonly DesignWidgetRecord[]) {
  const [holders, setHolders] = useState<readonly { key: string }[]>([]);
  /** Holds what stands below the widget of that key. Answers a function that lets it go. */
  const hold = useCallback((key: string) => {
    const holder = { key };
    setHolders((before) => [...before, holder]);
    return () => setHolders((before) => before.filter((other) => other !== holder));
  }, []);
  const end = holders.length
    ? layout.findIndex(({ key }) => holders.some((holder) => holder.key === key))
    : -1;
  return { hold, isHeld: (position: number) => end >= 0 && position > end };
}
