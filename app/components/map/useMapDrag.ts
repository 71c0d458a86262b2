import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { type Coordinates, toCoordinates, toPoint } from './mercator';

const MIN_DRAG_DISTANCE = 4;

/**
 * Makes a map draggable. Returns its center, which only changes when the user lets go, so that tiles aren't reloaded
 * during the drag.
 */
export function useMapDrag(center: Coordinates, zoom: number) {
  const [moved, setMoved] = useState<{ from: Coordinates; to: Coordinates }>();
  const isCenterUnchanged =
    moved?.from.latitude === center.latitude && moved.from.longitude === center.longitude;
  const middle = toPoint(moved && isCenterUnchanged ? moved.to : center, zoom);
  const offset = useRef(new Animated.ValueXY()).current;
  const latest = useRef({ center, middle, zoom });
  latest.current = { center, middle, zoom };

  const { panHandlers } = useMemo(() => {
    const finishDrag = (dx: number, dy: number) => {
      const { middle: previous, zoom: level, center: from } = latest.current;
      setMoved({ from, to: toCoordinates({ x: previous.x - dx, y: previous.y - dy }, level) });
      offset.setValue({ x: 0, y: 0 });
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > MIN_DRAG_DISTANCE,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx, dy }) => offset.setValue({ x: dx, y: dy }),
      onPanResponderRelease: (_, { dx, dy }) => finishDrag(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => finishDrag(dx, dy),
    });
  }, [offset]);
  return { middle, panHandlers, transform: offset.getTranslateTransform() };
}
