import { useNativeDriver } from 'app/core/device/nativeDriver';
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';

const DISTANCE = 100;
const ANIMATION_MS = 400;

/** Slides its content up and fades it in when it is mounted. */
export function SlideUpView({ children }: { children: ReactNode }) {
  const offset = useRef(new Animated.Value(DISTANCE)).current;
  useEffect(() => {
    const rise = Animated.timing(offset, { toValue: 0, duration: ANIMATION_MS, useNativeDriver });
    rise.start();
    return () => rise.stop();
  }, [offset]);
  const opacity = offset.interpolate({ inputRange: [0, DISTANCE], outputRange: [1, 0] });
  return (
    <Animated.View style={[styles.view, { opacity, transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
