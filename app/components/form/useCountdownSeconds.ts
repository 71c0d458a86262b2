import { useEffect, useState } from 'react';

const SECOND = 1000;

/** Counts down the seconds until 0. It follows the clock, because timers may pause while the user is in another app. */
export function useCountdownSeconds(): [seconds: number, start: (seconds: number) => void] {
  const [{ end, now }, setTimes] = useState({ end: 0, now: 0 });
  const millisecondsLeft = Math.max(0, end - now);

  useEffect(() => {
    if (millisecondsLeft === 0) return;
    const timer = setTimeout(() => setTimes({ end, now: Date.now() }), millisecondsLeft % SECOND || SECOND);
    return () => clearTimeout(timer);
  }, [end, millisecondsLeft]);

  const start = (seconds: number) => {
    const now = Date.now();
    setTimes({ end: now + seconds * SECOND, now });
  };
  return [Math.ceil(millisecondsLeft / SECOND), start];
}
