import { useRef } from 'react';
import type {
  GestureResponderEvent,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  NativeTouchEvent,
} from 'react-native';

/** What a finger travels before it means to go on. */
const MIN_DISTANCE = 60;

const getTouchY = ({ changedTouches }: NativeTouchEvent) => changedTouches[0].pageY;

/** Tells when somebody goes on scrolling at the end (1) or at the beginning (-1) of a scroll view. */
export function useOverscroll(onOverscroll: (step: number) => void) {
  const metrics = useRef({ offset: 0, end: 0, window: 0 }).current;
  const touch = useRef({ y: 0, time: 0, isAtStart: false, isAtEnd: false }).current;
  const isAtStart = () => metrics.offset <= 0;
  const isAtEnd = () => metrics.offset + metrics.window >= metrics.end - 1;
  /** Whoever ends where they began has moved nothing, and gone past an end. */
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
     * A phone reports the end of a drag in place of the touch, and not where that was: its last speed in units a millisecond
     * stands for all of it. A tap that stops what still moves is a drag without any.
     */
    onScrollEndDrag: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      finishTouch((nativeEvent.velocity?.y ?? 0) * (Date.now() - touch.time)),
  };
}
