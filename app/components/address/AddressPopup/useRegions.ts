import { getShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import type { Region } from 'app/domain/address';
import { getCityList, getCityListCrm } from 'app/services/address';
import { useEffect, useState } from 'react';

export interface RegionSource {
  /** `crm` takes the regions of the customer-relation system. */
  addressType?: 'crm';
  /** `preview` leaves out the regions that the current partner shop doesn't deliver to. */
  from?: 'preview' | '';
}

export type Regions = readonly Region[] | 'loading' | 'failed';

/** The regions below each region that was opened: a late answer never stands in another's place. */
export function useRegions(
  { addressType, from }: RegionSource,
  provinces: readonly Region[] = [],
  firstParentId?: Id,
) {
  const isCrm = addressType === 'crm';
  const top = isCrm ? 1 : 0;
  const [lists, setLists] = useState<Readonly<Record<Id, Regions>>>(
    provinces.length ? { [top]: provinces } : {},
  );

  /** Asks for the regions below one, unless they are there or on their way. */
  const load = async (parentId: Id = top) => {
    const loaded = lists[parentId];
    if (loaded && loaded !== 'failed') return;
    const setRegions = (regions: Regions) => setLists((previous) => ({ ...previous, [parentId]: regions }));
    setRegions('loading');
    const shopId = getShopId();
    const query = from === 'preview' && shopId ? { filterShopId: shopId } : {};
    const response = await (isCrm ? getCityListCrm : getCityList)(parentId, query).catch(() => null);
    setRegions(response ?? 'failed');
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once; later ones are opened by a tap
  useEffect(() => void load(firstParentId), []);

  return { getRegionsBelow: (parentId: Id = top): Regions => lists[parentId] ?? 'loading', load };
}
