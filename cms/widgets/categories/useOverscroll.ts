import { useRef } from 'react';
import type {
  GestureResponderEvent,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  NativeTouchEvent,
} from 'react-native';

/** How far the finger must move to count as an overscroll, so that accidental moves are ignored. */
const MIN_DISTANCE = 60;

const getTouchY = ({ changedTouches }: NativeTouchEvent) => changedTouches[0].pageY;

/**
 * Detects when the user keeps scrolling at the end (1) or the beginning (-1) of a scroll view. Pass the returned props
 * to the scroll view.
 */
export function useOverscroll(onOverscroll: (step: number) => void) {
  const metrics = useRef({ offset: 0, end: 0, window: 0 }).current;
  const touch = useRef({ y: 0, time: 0, isAtStart: false, isAtEnd: false }).current;
  const isAtStart = () => metrics.offset <= 0;
  const isAtEnd = () => metrics.offset + metrics.window >= metrics.end - 1;
  /**
   * If the view is at the same end before and after a touch, it couldn't scroll, so the user has scrolled past that
   * end.
   */
  const finishTouch = (travel: number) => {
    const { isAtStart: wasAtStart, isAtEnd: wasAtEnd } = touch;
    touch.isAtStart = false;
    touch.isAtEnd = false;
    if (wasAtEnd && isAtEnd() && travel < -MIN_DISTANCE) onOverscroll(1);
    else if (wasAtStart && isAtStart() && travel > MIN_DISTANCE) onOverscroll(-1);
  };
  return {
    scrollEventThrottle: 16,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      metrics.window = nativeEvent.layout.height;
    },
    onContentSizeChange(_width: number, height: number) {
      metrics.end = height;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      metrics.offset = nativeEvent.contentOffset.y;
    },
    onTouchStart({ nativeEvent }: GestureResponderEvent) {
      touch.y = getTouchY(nativeEvent);
      touch.time = Date.now();
      touch.isAtStart = isAtStart();
      touch.isAtEnd = isAtEnd();
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => finishTouch(getTouchY(nativeEvent) - touch.y),
    /**
     * Phones report the end of a drag instead of the end of the touch, and without the finger's position. Its distance
     * is estimated from the last velocity (in units per ms) and the duration. A tap that stops a moving list is a drag
     * with a velocity of 0.
     */
    onScrollEndDrag: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      finishTouch((nativeEvent.velocity?.y ?? 0) * (Date.now() - touch.time)),
  };
}
