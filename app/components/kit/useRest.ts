import { onHold } from 'app/core/device/onHold';
import { useEffect, useRef } from 'react';

/** Tells when a scroll view has come to rest: it hasn't moved for a while, and no finger holds it. */
export function useRest(milliseconds: number, onRest: () => void, onHeld?: (isHeld: boolean) => void) {
  const newest = useRef(onRest);
  newest.current = onRest;
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const moved = () => {
    clearTimeout(timer.current);
    if (!isHeld.current) timer.current = setTimeout(() => newest.current(), milliseconds);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    /** For each of its movements. */
    moved,
    /** For the scroll view. */
    holdProps: onHold((isNowHeld) => {
      isHeld.current = isNowHeld;
      moved();
      onHeld?.(isNowHeld);
    }),
  };
}
