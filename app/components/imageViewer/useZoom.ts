import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useMemo, useRef } from 'react';
import { Animated } from 'react-native';

interface Place {
  scale: number;
  /** How far the picture's middle is from the window's. */
  x: number;
  y: number;
}

export const WHOLE: Place = { scale: 1, x: 0, y: 0 };

const MOST = 4;
const GLIDE_MS = 300;

const clamp = (value: number, most: number) => Math.min(Math.max(value, -most), most);

/** How large a picture of this size is drawn and where; its edges never come into the window. */
export function useZoom(width: number, height: number) {
  const place = useRef(WHOLE);
  const values = useRef<Record<keyof Place, Animated.Value>>(undefined);
  values.current ??= { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
  const { scale, x, y } = values.current;

  return useMemo(() => {
    const take = (wanted: Partial<Place>) => {
      const next = { ...place.current, ...wanted };
      next.scale = Math.min(Math.max(next.scale, 1), MOST);
      const room = (next.scale - 1) / 2;
      place.current = { ...next, x: clamp(next.x, room * width), y: clamp(next.y, room * height) };
      return place.current;
    };
    const parts = Object.entries({ scale, x, y }) as [keyof Place, Animated.Value][];
    return {
      place,
      style: { transform: [{ translateX: x }, { translateY: y }, { scale }] },
      moveTo(wanted: Partial<Place>) {
        const next = take(wanted);
        for (const [part, value] of parts) value.setValue(next[part]);
      },
      glideTo(wanted: Partial<Place>) {
        const next = take(wanted);
        const glides = parts.map(([part, value]) =>
          Animated.timing(value, { toValue: next[part], duration: GLIDE_MS, useNativeDriver }),
        );
        Animated.parallel(glides).start();
      },
    };
  }, [width, height, scale, x, y]);
}
