import { useAppState } from 'app/core/store/hooks';
import type { TabRouteName } from 'app/pages/index';
import { useEffect, useRef, useState } from 'react';

/** Counts how often somebody came back to a tab from another one. */
export function useOnTabRefocus(tab: TabRouteName): number {
  const current = useAppState(({ router }) => router.currentTab);
  const before = useRef(current);
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    if (current === tab && before.current !== tab) setReturns((count) => count + 1);
    before.current = current;
  }, [current, tab]);
  return returns;
}
