import { Accelerometer } from 'expo-sensors';
import { useEffect, useRef } from 'react';

export interface ShakeSensorProps {
  onShake: () => void;
}

const LOOK_MS = 100;
/** In multiples of what a phone at rest feels. */
const SHAKEN = 1.8;
const REST_MS = 1000;

/** Feels, for as long as it is there, when the phone is shaken. */
export function ShakeSensor({ onShake }: ShakeSensorProps) {
  const newest = useRef(onShake);
  newest.current = onShake;
  useEffect(() => {
    let shakenAt = 0;
    Accelerometer.setUpdateInterval(LOOK_MS);
    const listening = Accelerometer.addListener(({ x, y, z }) => {
      if (Math.hypot(x, y, z) < SHAKEN || Date.now() - shakenAt < REST_MS) return;
      shakenAt = Date.now();
      newest.current();
    });
    return () => listening.remove();
  }, []);
  return null;
}
