import { useEffect, useState } from 'react';
import { runAt } from './runAt';

const startOfNextDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1).getTime();

/** The current date. Re-renders the component when a new day begins, because a screen may stay open for days. */
export function useToday(): Date {
  const [today, setToday] = useState(() => new Date());
  useEffect(() => runAt(startOfNextDay(today), () => setToday(new Date())), [today]);
  return today;
}
