import { getWindowHeight } from 'app/components/style/windowSize';
import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  BALL_SIZE,
  type BallPosition,
  type Bounds,
  type Edge,
  getEdge,
  isHidden,
  isTap,
  moveBall,
} from './ballPosition';

const HEADER = 44;
const START_RIGHT = 60;
const START_BOTTOM = 80;

/** Makes a ball draggable. Its position is an animated value, so that the page doesn't re-render on every move. */
export function useBallDrag(visiblePercent: number, onTap: () => unknown) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const [side, setSide] = useState<Edge>();
  const latestOnTap = useRef(onTap);
  latestOnTap.current = onTap;

  const ball = useMemo(() => {
    const bounds: Bounds = {
      width,
      height: getWindowHeight() - HEADER - top,
      visiblePercent,
    };
    const start = { left: bounds.width - START_RIGHT, bottom: START_BOTTOM };
    const left = new Animated.Value(start.left);
    const up = new Animated.Value(-start.bottom);
    const opacity = new Animated.Value(1);
    let restingPosition: BallPosition = start;
    let touchedAt = 0;

    const moveTo = (position: BallPosition) => {
      left.setValue(position.left);
      up.setValue(-position.bottom);
      setSide(getEdge(position, bounds));
    };
    const moveIntoView = () => {
      restingPosition = { ...restingPosition, left: restingPosition.left < 0 ? 0 : bounds.width - BALL_SIZE };
      moveTo(restingPosition);
      setSide(undefined);
    };
    const finishDrag = (_: unknown, moved: PanResponderGestureState) => {
      opacity.setValue(1);
      const position = moveBall(restingPosition, moved, bounds);
      if (!isTap(restingPosition, position, Date.now() - touchedAt)) {
        restingPosition = position;
        moveTo(position);
      } else if (isHidden(restingPosition, bounds)) moveIntoView();
      else latestOnTap.current();
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        touchedAt = Date.now();
        opacity.setValue(0.5);
      },
      onPanResponderMove: (_, moved) => moveTo(moveBall(restingPosition, moved, bounds)),
      onPanResponderRelease: finishDrag,
      onPanResponderTerminate: finishDrag,
    });
    return { panHandlers, style: { opacity, transform: [{ translateX: left }, { translateY: up }] } };
  }, [visiblePercent, top, width]);
  return { ...ball, side };
}
