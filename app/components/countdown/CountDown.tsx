import { padTwoDigits } from 'app/core/format/date';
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
  children: (timeLeft: TimeLeft) => ReactNode;
}

/** Counts down to a point in time; its child draws what is left. */
export function CountDown({ endTime, diffTime = 0, onFinish, children }: CountDownProps) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const isCovered = useIsCovered();
  const latest = useRef({ onFinish, isCovered });
  latest.current = { onFinish, isCovered };

  // Unseen it only goes on for somebody who waits for the end, and draws nothing.
  const isPaused = isCovered && !onFinish;
  useEffect(() => {
    if (!endTime || isPaused) return;
    const check = () => {
      if (Date.now() - diffTime > endTime) {
        // After the phone's sleep the time from before it would stay.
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

/** Puts the separator between numbers: after a unit's name none is needed. */
export const getFormatTime = (fields: readonly string[] = [], separator = ':'): string[] =>
  fields.flatMap((field, position) =>
    position === fields.length - 1 || Number.isNaN(Number(field)) ? [field] : [field, separator],
  );
