import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { type Place, placeAt, pointAt } from './mercator';

const TAP_ROOM = 4;

/** The point in the middle of a map that is dragged; its tiles change once the finger lets go. */
export function useMapDrag(center: Place, zoom: number) {
  const [moved, setMoved] = useState<{ from: Place; to: Place }>();
  const isSame = moved?.from.latitude === center.latitude && moved.from.longitude === center.longitude;
  const middle = pointAt(moved && isSame ? moved.to : center, zoom);
  const offset = useRef(new Animated.ValueXY()).current;
  const newest = useRef({ center, middle, zoom });
  newest.current = { center, middle, zoom };

  const { panHandlers } = useMemo(() => {
    const letGo = (dx: number, dy: number) => {
      const { middle: before, zoom: level, center: from } = newest.current;
      setMoved({ from, to: placeAt({ x: before.x - dx, y: before.y - dy }, level) });
      offset.setValue({ x: 0, y: 0 });
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > TAP_ROOM,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx, dy }) => offset.setValue({ x: dx, y: dy }),
      onPanResponderRelease: (_, { dx, dy }) => letGo(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => letGo(dx, dy),
    });
  }, [offset]);
  return { middle, panHandlers, transform: offset.getTranslateTransform() };
}
