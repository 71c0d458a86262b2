import { getClockLead } from 'app/services/system';
import { useEffect, useMemo, useState } from 'react';

/** As it was when the time was told. The device's clock may be wrong: the server's counts as soon as it is known. */
export function useSecondsUntil(time: number) {
  const [lead, setLead] = useState(0);
  useEffect(() => {
    if (time > 0) void getClockLead().then(setLead);
  }, [time]);
  return useMemo(() => (time + lead - Date.now()) / 1000, [time, lead]);
}
