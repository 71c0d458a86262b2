import { scrollDragHandlers } from 'app/core/device/scrollDragHandlers';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect, useRef } from 'react';

/**
 * Android sends no event when it cancels a touch, for example for its back gesture. A drag without movement for this
 * long has ended.
 */
const LOST_TOUCH_MS = 3000;

/**
 * Calls `onSettled` when a scroll view has stopped: it hasn't moved for `milliseconds`, and the user isn't holding it.
 */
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
    /** Call this in `onScroll`. */
    reportScroll,
    /** Pass these props to the scroll view. */
    dragHandlers: scrollDragHandlers(setDragging),
  };
}
