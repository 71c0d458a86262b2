import { eventBus } from 'app/core/eventBus';
import { useEffect, useState } from 'react';
import type { DeviceLocation } from './position';

/** The device's location. Undefined until it is known, and an empty object if it can't be determined. */
export function useLocation(): Partial<DeviceLocation> | undefined {
  const [location, setLocation] = useState(() => eventBus.last('location'));
  useEffect(() => eventBus.register('location', { callback: setLocation, once: false }), []);
  return location;
}
