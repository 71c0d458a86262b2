import { getClockOffset } from 'app/services/system';
import { useEffect, useMemo, useState } from 'react';

/** As it was when the time was told. The device's clock may be wrong: the server's counts as soon as it is known. */
export function useSecondsUntil(time: number) {
  const [clockOffset, setClockOffset] = useState(0);
  useEffect(() => {
    if (time > 0) void getClockOffset().then(setClockOffset);
  }, [time]);
  return useMemo(() => (time + clockOffset - Date.now()) / 1000, [time, clockOffset]);
}
