import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/**
 * Tells where a finger is in the view that it took hold of. By itself Android tells its place in whatever lies under it by
 * now: beside the view that is another one.
 */
export function useTouchPosition() {
  /** Of the view in the window. */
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
