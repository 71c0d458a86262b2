import { onHold } from 'app/core/device/onHold';
import { useSteady } from 'app/core/useSteady';
import { useEffect, useRef } from 'react';

/** Tells when a scroll view has come to rest: it hasn't moved for a while, and no finger holds it. */
export function useRest(milliseconds: number, onRest: () => void, onHeld?: (isHeld: boolean) => void) {
  const { rest } = useSteady({ rest: onRest });
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const moved = () => {
    clearTimeout(timer.current);
    if (!isHeld.current) timer.current = setTimeout(rest, milliseconds);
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
