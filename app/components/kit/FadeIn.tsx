import { useNativeDriver } from 'app/core/device/nativeDriver';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

const FADE_MS = 400;

interface FadeInProps extends Pick<ViewProps, 'style' | 'pointerEvents' | 'accessibilityLabel'> {
  children: ReactNode;
}

/** Fades its children in slowly. If they disappear again soon, as a spinner may, the user hardly notices them. */
export function FadeIn({ style, ...props }: FadeInProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]} {...props} />;
}
