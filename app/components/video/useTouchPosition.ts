import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/**
 * Returns the position of a touch in the view where it started. `locationX` and `locationY` don't work for that,
 * because on Android they are relative to whatever view is under the finger now.
 */
export function useTouchPosition() {
  /** Position of the view in the window. */
  const corner = useRef({ x: 0, y: 0 });
  return {
    startTouch({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
      corner.current = { x: pageX - locationX, y: pageY - locationY };
    },
    getTouchPosition: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - corner.current.x,
      y: pageY - corner.current.y,
    }),
  };
}
