import { useEffect, useRef } from 'react';
import { useIsCovered } from './NavigationContext';

/** Runs whenever the screen around the component comes back into sight. */
export function useReturn(onReturn: () => unknown) {
  const newest = useRef(onReturn);
  newest.current = onReturn;
  const isCovered = useIsCovered();
  const wasCovered = useRef(isCovered);
  useEffect(() => {
    if (wasCovered.current && !isCovered) void newest.current();
    wasCovered.current = isCovered;
  }, [isCovered]);
}
