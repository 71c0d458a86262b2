import { useRef } from 'react';
import type {
  GestureResponderEvent,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  NativeTouchEvent,
} from 'react-native';

/** What a finger travels before it means to go on. */
const TRAVEL = 60;

const placeOf = ({ changedTouches }: NativeTouchEvent) => changedTouches[0].pageY;

/** Tells when somebody goes on scrolling at the end (1) or at the beginning (-1) of a scroll view. */
export function useScrollPast(onPast: (step: number) => void) {
  const place = useRef({ offset: 0, end: 0, window: 0 }).current;
  const touch = useRef({ y: 0, time: 0, isAtStart: false, isAtEnd: false }).current;
  const isAtStart = () => place.offset <= 0;
  const isAtEnd = () => place.offset + place.window >= place.end - 1;
  /** Whoever ends where they began has moved nothing, and gone past an end. */
  const lift = (travel: number) => {
    const { isAtStart: wasAtStart, isAtEnd: wasAtEnd } = touch;
    touch.isAtStart = false;
    touch.isAtEnd = false;
    if (wasAtEnd && isAtEnd() && travel < -TRAVEL) onPast(1);
    else if (wasAtStart && isAtStart() && travel > TRAVEL) onPast(-1);
  };
  return {
    scrollEventThrottle: 16,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      place.window = nativeEvent.layout.height;
    },
    onContentSizeChange(_width: number, height: number) {
      place.end = height;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      place.offset = nativeEvent.contentOffset.y;
    },
    onTouchStart({ nativeEvent }: GestureResponderEvent) {
      touch.y = placeOf(nativeEvent);
      touch.time = Date.now();
      touch.isAtStart = isAtStart();
      touch.isAtEnd = isAtEnd();
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => lift(placeOf(nativeEvent) - touch.y),
    /**
     * A phone reports the end of a drag in place of the touch, and not where that was: its last speed in units a millisecond
     * stands for all of it. A tap that stops what still moves is a drag without any.
     */
    onScrollEndDrag: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      lift((nativeEvent.velocity?.y ?? 0) * (Date.now() - touch.time)),
  };
}
