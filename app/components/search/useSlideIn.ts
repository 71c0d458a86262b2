import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useMemo } from 'react';
import { Animated, useWindowDimensions } from 'react-native';

const SLIDE_MS = 400;

/** Animates a view that slides in from the right and fades in. Pass `style` to the view, and call `enter` to start. */
export function useSlideIn(enabled: boolean) {
  const { width } = useWindowDimensions();
  return useMemo(() => {
    if (!enabled) return { enter() {}, leave() {} };
    const offset = new Animated.Value(width);
    const opacity = offset.interpolate({ inputRange: [0, width], outputRange: [1, 0] });
    return {
      enter: () => Animated.timing(offset, { toValue: 0, duration: SLIDE_MS, useNativeDriver }).start(),
      leave: () => offset.setValue(width),
      style: { opacity, transform: [{ translateX: offset }] },
    };
  }, [enabled, width]);
}
