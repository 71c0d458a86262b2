import { Accelerometer } from 'expo-sensors';
import { useEffect, useRef } from 'react';

export interface ShakeSensorProps {
  onShake: () => void;
}

const SAMPLE_INTERVAL_MS = 100;
/** Acceleration in g that counts as shaking. A phone at rest measures 1. */
const SHAKE_THRESHOLD = 1.8;
const COOLDOWN_MS = 1000;

/** Calls `onShake` when the user shakes the phone. Renders nothing. */
export function ShakeSensor({ onShake }: ShakeSensorProps) {
  const latestOnShake = useRef(onShake);
  latestOnShake.current = onShake;
  useEffect(() => {
    let shakenAt = 0;
    Accelerometer.setUpdateInterval(SAMPLE_INTERVAL_MS);
    const subscription = Accelerometer.addListener(({ x, y, z }) => {
      if (Math.hypot(x, y, z) < SHAKE_THRESHOLD || Date.now() - shakenAt < COOLDOWN_MS) return;
      shakenAt = Date.now();
      latestOnShake.current();
    });
    return () => subscription.remove();
  }, []);
  return null;
}
