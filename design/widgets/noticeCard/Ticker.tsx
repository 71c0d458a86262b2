import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useIsCovered } from 'app/core/navigation/useIsCovered';
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';

interface TickerProps {
  count: number;
  /** Of every line. */
  height: number;
  /** Milliseconds until the next line comes. */
  interval: number;
  children: (line: number) => ReactNode;
}

const TURN_MS = 350;
const INTERVAL_MS = 3000;

/** Lines that move up one by one, round and round. They rest while nobody sees them. */
export function Ticker({ count, height, interval, children }: TickerProps) {
  const isCovered = useIsCovered();
  const place = useRef(new Animated.Value(0)).current;
  const line = useRef(0);
  useEffect(() => {
    if (count < 2 || isCovered) return;
    const turn = () => {
      line.current += 1;
      const toValue = line.current;
      Animated.timing(place, { toValue, duration: TURN_MS, useNativeDriver }).start(({ finished }) => {
        // Behind the last line stands the first again.
        if (finished && toValue === count) place.setValue(0);
      });
      line.current %= count;
    };
    const timer = setInterval(turn, interval || INTERVAL_MS);
    return () => clearInterval(timer);
  }, [count, interval, isCovered, place]);

  const lines = [...Array(count).keys(), ...(count > 1 ? [0] : [])];
  return (
    <View style={{ flex: 1, height, overflow: 'hidden' }}>
      <Animated.View style={{ transform: [{ translateY: Animated.multiply(place, -height) }] }}>
        {lines.map((shown, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the first line stands twice
          <View key={position} style={{ height }}>
            {children(shown)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}
