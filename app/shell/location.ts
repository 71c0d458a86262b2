import { type DeviceLocation, getPlaceNames, getPosition } from 'app/core/device/position';
import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { setStore } from 'app/core/storage/deviceStore';
import { withTimeout } from 'app/core/withTimeout';
import { findRegion } from './findRegion';

/** Timeout, because a device may search for its position or the place names forever. */
const TIMEOUT_MS = 10_000;

async function determineLocation(): Promise<DeviceLocation> {
  const position = await getPosition(TIMEOUT_MS);
  const region = await withTimeout(TIMEOUT_MS, async () => findRegion(await getPlaceNames(position)));
  return { ...position, ...region };
}

/**
 * Finds out where the device is, and triggers the event `location`, with an empty object if that fails. Resolves to the
 * code of the region.
 */
export async function getLocation(): Promise<string | undefined> {
  let location: Partial<DeviceLocation> = {};
  try {
    location = settings.localPosition ?? (await determineLocation());
  } catch (failure) {
    console.log('location', (failure as Error).message);
  }
  eventBus.trigger('location', location, { persist: true });
  return location.adcode;
}

/** Stores the delivery region on the device. */
export const storeRegionId = (regionId?: Id) => setStore('regionId', regionId || settings.defaultRegionId);
