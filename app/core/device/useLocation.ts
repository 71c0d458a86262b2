import { eventBus } from 'app/core/eventBus';
import { useEffect, useState } from 'react';
import type { CheckedLocation } from './location';

/** Where the device was when it was last found; nothing before that. */
export function lastLocation(): Partial<CheckedLocation> | undefined {
  let found: Partial<CheckedLocation> | undefined;
  const stop = eventBus.register('location', {
    callback: (location) => {
      found = location;
    },
  });
  stop();
  return found;
}

/** Where the device is; nothing until that is known, and an empty record when it can't be found out. */
export function useLocation(): Partial<CheckedLocation> | undefined {
  const [location, setLocation] = useState(lastLocation);
  useEffect(() => eventBus.register('location', { callback: setLocation, once: false }), []);
  return location;
}
