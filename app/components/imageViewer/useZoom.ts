import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useMemo, useRef } from 'react';
import { Animated } from 'react-native';

interface Transform {
  scale: number;
  /** How far the image is moved from the center of the window. */
  x: number;
  y: number;
}

export const NOT_ZOOMED: Transform = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 4;
const ANIMATION_MS = 300;

const clamp = (value: number, max: number) => Math.min(Math.max(value, -max), max);

/**
 * The zoom and the position of an image. The image always fills the window, so that its edges are never visible when it
 * is zoomed in.
 */
export function useZoom(width: number, height: number) {
  const transform = useRef(NOT_ZOOMED);
  const values = useRef<Record<keyof Transform, Animated.Value>>(undefined);
  values.current ??= { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
  const { scale, x, y } = values.current;

  return useMemo(() => {
    const limit = (changes: Partial<Transform>) => {
      const next = { ...transform.current, ...changes };
      next.scale = Math.min(Math.max(next.scale, 1), MAX_SCALE);
      const room = (next.scale - 1) / 2;
      transform.current = { ...next, x: clamp(next.x, room * width), y: clamp(next.y, room * height) };
      return transform.current;
    };
    const parts = Object.entries({ scale, x, y }) as [keyof Transform, Animated.Value][];
    return {
      transform,
      style: { transform: [{ translateX: x }, { translateY: y }, { scale }] },
      setTransform(changes: Partial<Transform>) {
        const next = limit(changes);
        for (const [part, value] of parts) value.setValue(next[part]);
      },
      animateTo(changes: Partial<Transform>) {
        const next = limit(changes);
        const animations = parts.map(([part, value]) =>
          Animated.timing(value, { toValue: next[part], duration: ANIMATION_MS, useNativeDriver }),
        );
        Animated.parallel(animations).start();
      },
    };
  }, [width, height, scale, x, y]);
}
