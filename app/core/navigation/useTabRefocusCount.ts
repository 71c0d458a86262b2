import { useAppState } from 'app/core/store/hooks';
import type { TabRouteName } from 'app/pages/index';
import { useEffect, useRef, useState } from 'react';

/** Returns how often the user has come back to this tab from another one. */
export function useTabRefocusCount(tab: TabRouteName): number {
  const current = useAppState(({ router }) => router.currentTab);
  const previous = useRef(current);
  const [refocusCount, setRefocusCount] = useState(0);
  useEffect(() => {
    if (current === tab && previous.current !== tab) setRefocusCount((count) => count + 1);
    previous.current = current;
  }, [current, tab]);
  return refocusCount;
}
