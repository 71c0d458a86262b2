import { twoDigits } from 'app/core/format/date';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { type ReactNode, useEffect, useReducer, useRef } from 'react';

const SECOND = 1000;

export interface TimeLeft {
  day: number;
  /** Two digits, as the two below. */
  hour: string;
  minute: string;
  second: string;
  getFormatTime: typeof getFormatTime;
}

interface CountDownProps {
  /** Epoch milliseconds. */
  endTime: number;
  /** How far the device's clock runs ahead of the server's, in milliseconds. */
  diffTime?: number;
  /** Called once, when the end has passed. */
  onFinish?: () => void;
  children: (left: TimeLeft) => ReactNode;
}

/** Counts down to a point in time; its child draws what is left. */
export function CountDown({ endTime, diffTime = 0, onFinish, children }: CountDownProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isCovered = useIsCovered();
  const newest = useRef({ onFinish, isCovered });
  newest.current = { onFinish, isCovered };

  // Unseen it only goes on for somebody who waits for the end, and draws nothing.
  const isResting = isCovered && !onFinish;
  useEffect(() => {
    if (!endTime || isResting) return;
    const check = () => {
      if (Date.now() - diffTime > endTime) {
        // After the phone's sleep the time from before it would stay.
        redraw();
        newest.current.onFinish?.();
        return;
      }
      if (!newest.current.isCovered) redraw();
      timer = setTimeout(check, SECOND);
    };
    let timer = setTimeout(check, 0);
    return () => clearTimeout(timer);
  }, [endTime, diffTime, isResting]);

  return children(timeLeft(endTime - (Date.now() - diffTime)));
}

function timeLeft(milliseconds: number): TimeLeft {
  const seconds = Math.max(0, Math.floor(milliseconds / SECOND));
  return {
    day: Math.floor(seconds / 86400),
    hour: twoDigits(Math.floor(seconds / 3600) % 24),
    minute: twoDigits(Math.floor(seconds / 60) % 60),
    second: twoDigits(seconds % 60),
    getFormatTime,
  };
}

/** Puts the separator between numbers: after a unit's name none is needed. */
export const getFormatTime = (fields: readonly string[] = [], separator = ':'): string[] =>
  fields.flatMap((field, position) =>
    position === fields.length - 1 || Number.isNaN(Number(field)) ? [field] : [field, separator],
  );
