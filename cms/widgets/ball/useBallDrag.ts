import { getWindowHeight } from 'app/components/style/window';
import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BALL, type Bounds, isHidden, isTap, type Place, placeOf, type Side, sideOf } from './ballPlace';

const HEADER = 44;
const START_RIGHT = 60;
const START_BOTTOM = 80;

/** A ball that follows the finger without drawing the page anew. */
export function useBallDrag(visiblePercent: number, onTap: () => unknown) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const [side, setSide] = useState<Side>();
  const newestTap = useRef(onTap);
  newestTap.current = onTap;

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
    let rest: Place = start;
    let touchedAt = 0;

    const moveTo = (place: Place) => {
      left.setValue(place.left);
      up.setValue(-place.bottom);
      setSide(sideOf(place, bounds));
    };
    const come = () => {
      rest = { ...rest, left: rest.left < 0 ? 0 : bounds.width - BALL };
      moveTo(rest);
      setSide(undefined);
    };
    const letGo = (_: unknown, moved: PanResponderGestureState) => {
      opacity.setValue(1);
      const place = placeOf(rest, moved, bounds);
      if (!isTap(rest, place, Date.now() - touchedAt)) {
        rest = place;
        moveTo(place);
      } else if (isHidden(rest, bounds)) come();
      else newestTap.current();
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        touchedAt = Date.now();
        opacity.setValue(0.5);
      },
      onPanResponderMove: (_, moved) => moveTo(placeOf(rest, moved, bounds)),
      onPanResponderRelease: letGo,
      onPanResponderTerminate: letGo,
    });
    return { panHandlers, style: { opacity, transform: [{ translateX: left }, { translateY: up }] } };
  }, [visiblePercent, top, width]);
  return { ...ball, side };
}
