import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { setStore } from 'app/core/storage/store';

/** Where the device is, with the code of its region. */
export interface CheckedLocation {
  adcode: string;
}

/** The code of the region where the device is, when that can be found out. */
export async function getLocation(_: { store: boolean }): Promise<string | undefined> {
  return undefined;
}

/** Keeps the delivery region on the device. */
export const storeRegionId = (regionId?: Id) => setStore('regionId', regionId || settings.defaultRegionId);
