import { scrollDragHandlers } from 'app/core/device/scrollDragHandlers';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect, useRef } from 'react';

/** Android keeps quiet about a finger that it takes away, as for its own way back: one so still has gone. */
const LOST_TOUCH_MS = 3000;

/** Tells when a scroll view has come to rest: it hasn't moved for a while, and no finger holds it. */
export function useScrollSettled(
  milliseconds: number,
  onSettled: () => void,
  onDraggingChange?: (isDragging: boolean) => void,
) {
  const { notifySettled } = useStableCallbacks({ notifySettled: onSettled });
  const isDragging = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const reportScroll = () => {
    clearTimeout(timer.current);
    timer.current = isDragging.current
      ? setTimeout(() => setDragging(false), LOST_TOUCH_MS)
      : setTimeout(notifySettled, milliseconds);
  };
  const setDragging = (isNowDragging: boolean) => {
    isDragging.current = isNowDragging;
    reportScroll();
    onDraggingChange?.(isNowDragging);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    /** For each of its movements. */
    reportScroll,
    /** For the scroll view. */
    dragHandlers: scrollDragHandlers(setDragging),
  };
}
