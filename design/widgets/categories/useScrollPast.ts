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
/** The same of a drag, in units a millisecond: of that a phone tells no travel. */
const SPEED = 0.3;

const placeOf = ({ changedTouches }: NativeTouchEvent) => changedTouches[0].pageY;

/** Tells when somebody goes on scrolling at the end (1) or at the beginning (-1) of a scroll view. */
export function useScrollPast(onPast: (step: number) => void) {
  const place = useRef({
    offset: 0,
    end: 0,
    window: 0,
    touchedAt: 0,
    isAtStart: false,
    isAtEnd: false,
  }).current;
  const isAtStart = () => place.offset <= 0;
  const isAtEnd = () => place.offset + place.window >= place.end - 1;
  const leave = (step: number) => {
    place.isAtStart = false;
    place.isAtEnd = false;
    onPast(step);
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
      place.touchedAt = placeOf(nativeEvent);
      place.isAtStart = isAtStart();
      place.isAtEnd = isAtEnd();
    },
    onTouchEnd({ nativeEvent }: GestureResponderEvent) {
      const travel = placeOf(nativeEvent) - place.touchedAt;
      if (place.isAtEnd && travel < -TRAVEL) leave(1);
      else if (place.isAtStart && travel > TRAVEL) leave(-1);
    },
    /**
     * A phone reports the end of a drag in place of the touch; one that moved nothing went past an end. A tap that stops
     * what still moves is a drag too, without speed.
     */
    onScrollEndDrag({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const speed = nativeEvent.velocity?.y ?? 0;
      if (place.isAtEnd && isAtEnd() && speed < -SPEED) leave(1);
      else if (place.isAtStart && isAtStart() && speed > SPEED) leave(-1);
    },
  };
}
