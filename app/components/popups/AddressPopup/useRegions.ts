import { getShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import type { Region } from 'app/records/address';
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
  const open = async (parentId: Id = top) => {
    const known = lists[parentId];
    if (known && known !== 'failed') return;
    const put = (regions: Regions) => setLists((before) => ({ ...before, [parentId]: regions }));
    put('loading');
    const shopId = getShopId();
    const query = from === 'preview' && shopId ? { filterShopId: shopId } : {};
    const answer = await (isCrm ? getCityListCrm : getCityList)(parentId, query).catch(() => null);
    put(answer ?? 'failed');
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once; later ones are opened by a tap
  useEffect(() => void open(firstParentId), []);

  return { below: (parentId: Id = top): Regions => lists[parentId] ?? 'loading', open };
}
