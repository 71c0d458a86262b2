import { eventBus } from 'app/core/eventBus';
import { useEffect, useState } from 'react';
import type { CheckedLocation } from './position';

/** Where the device is; nothing until that is known, and an empty record when it can't be found out. */
export function useLocation(): Partial<CheckedLocation> | undefined {
  const [location, setLocation] = useState(() => eventBus.last('location'));
  useEffect(() => eventBus.register('location', { callback: setLocation, once: false }), []);
  return location;
}
