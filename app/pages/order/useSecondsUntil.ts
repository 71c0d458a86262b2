import { getClockOffset } from 'app/services/system';
import { useEffect, useMemo, useState } from 'react';

/**
 * Returns the seconds from now until a server time. Takes the difference between the clocks into account once it is
 * known. The value doesn't count down.
 */
export function useSecondsUntil(time: number) {
  const [clockOffset, setClockOffset] = useState(0);
  useEffect(() => {
    if (time > 0) void getClockOffset().then(setClockOffset);
  }, [time]);
  return useMemo(() => (time + clockOffset - Date.now()) / 1000, [time, clockOffset]);
}
