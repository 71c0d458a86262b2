import { scrollDragHandlers } from 'app/core/device/scrollDragHandlers';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect, useRef } from 'react';

/** Android keeps quiet about a finger that it takes away, as for its own way back: one so still has gone. */
const GONE_MS = 3000;

/** Tells when a scroll view has come to rest: it hasn't moved for a while, and no finger holds it. */
export function useScrollSettled(
  milliseconds: number,
  onRest: () => void,
  onHeld?: (isHeld: boolean) => void,
) {
  const { rest } = useStableCallbacks({ rest: onRest });
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const moved = () => {
    clearTimeout(timer.current);
    timer.current = isHeld.current ? setTimeout(() => hold(false), GONE_MS) : setTimeout(rest, milliseconds);
  };
  const hold = (isNowHeld: boolean) => {
    isHeld.current = isNowHeld;
    moved();
    onHeld?.(isNowHeld);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    /** For each of its movements. */
    moved,
    /** For the scroll view. */
    holdProps: scrollDragHandlers(hold),
  };
}
