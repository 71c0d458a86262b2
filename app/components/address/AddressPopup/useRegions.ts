import { getShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import type { Region } from 'app/domain/address';
import { getCityList, getCityListCrm } from 'app/services/address';
import { useEffect, useState } from 'react';

export interface RegionSource {
  /** `crm` loads the regions from the customer database (CRM), which has its own IDs. */
  addressType?: 'crm';
  /** `preview` leaves out regions that the current partner shop doesn't deliver to. */
  from?: 'preview' | '';
}

export type Regions = readonly Region[] | 'loading' | 'failed';

/**
 * Loads the subregions of every region that the user opens. They are stored by parent region, so that a late response
 * can't replace another list.
 */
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

  /** Loads the subregions of a region, unless they have loaded or are loading. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first list; the user opens the others
  useEffect(() => void load(firstParentId), []);

  return { getRegionsBelow: (parentId: Id = top): Regions => lists[parentId] ?? 'loading', load };
}
