import { padTwoDigits } from 'app/core/format/date';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { type ReactNode, useEffect, useReducer, useRef } from 'react';

const SECOND = 1000;

export interface TimeLeft {
  day: number;
  /** With two digits, like `minute` and `second`. */
  hour: string;
  minute: string;
  second: string;
  getFormatTime: typeof getFormatTime;
}

interface CountDownProps {
  /** When the countdown ends, in epoch milliseconds. */
  endTime: number;
  /** How many milliseconds the device's clock is ahead of the server's. */
  diffTime?: number;
  /** Called once, when the countdown ends. */
  onFinish?: () => void;
  children: (timeLeft: TimeLeft) => ReactNode;
}

/** Counts down to a point in time. Its child is a function that renders the remaining time. */
export function CountDown({ endTime, diffTime = 0, onFinish, children }: CountDownProps) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const isCovered = useIsCovered();
  const latest = useRef({ onFinish, isCovered });
  latest.current = { onFinish, isCovered };

  // While another screen covers it, the countdown runs only if `onFinish` has to be called.
  const isPaused = isCovered && !onFinish;
  useEffect(() => {
    if (!endTime || isPaused) return;
    const check = () => {
      if (Date.now() - diffTime > endTime) {
        // Render the end too. After the phone has slept, the previous time would otherwise stay visible.
        rerender();
        latest.current.onFinish?.();
        return;
      }
      if (!latest.current.isCovered) rerender();
      timer = setTimeout(check, SECOND);
    };
    let timer = setTimeout(check, 0);
    return () => clearTimeout(timer);
  }, [endTime, diffTime, isPaused]);

  return children(getTimeLeft(endTime - (Date.now() - diffTime)));
}

function getTimeLeft(milliseconds: number): TimeLeft {
  const seconds = Math.max(0, Math.floor(milliseconds / SECOND));
  return {
    day: Math.floor(seconds / 86400),
    hour: padTwoDigits(Math.floor(seconds / 3600) % 24),
    minute: padTwoDigits(Math.floor(seconds / 60) % 60),
    second: padTwoDigits(seconds % 60),
    getFormatTime,
  };
}

/** Adds a separator after each number, but not after the name of a unit, such as "天". */
export const getFormatTime = (fields: readonly string[] = [], separator = ':'): string[] =>
  fields.flatMap((field, position) =>
    position === fields.length - 1 || Number.isNaN(Number(field)) ? [field] : [field, separator],
  );
