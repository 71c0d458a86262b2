import { type Id, sameId } from 'app/core/id';
import { type ItemForView, ItemType, isForPoints, type Sku, type ValueAddedOffer } from 'app/domain/item';
import * as service from 'app/services/item';
import { getDiffTime } from 'app/services/system';
import { completeItem, completePromotions, emptyPromotions, type ItemEntry } from './entry';

const hasPromotions = (type: number | undefined) => !isForPoints({ type }) && type !== ItemType.valueAdded;

export async function loadPromotions(itemId: Id) {
  const [promotions, diffTime] = await Promise.all([service.getPromotions(itemId), getDiffTime()]);
  return { promotions: completePromotions(promotions), diffTime };
}

/** Adds stock and price in points, which come from a separate endpoint. */
async function addPointsStock<Item extends { skus: Sku[] }>(itemId: Id, item: Item): Promise<Item> {
  const stock = await service.getIntegralStock(itemId);
  const skus = item.skus.map((sku): Sku => {
    const skuStock = stock.find(({ skuId }) => sameId(skuId, sku.id));
    return { ...sku, ...skuStock, id: sku.id, isArbitrage: true };
  });
  return { ...item, skus };
}

/** Loads the data that depends on the delivery region. */
export async function loadRegionData({ itemId, isArbitrage }: ItemEntry, regionId: Id) {
  const forView = await service.getItemInfo(itemId, regionId);
  return isArbitrage ? addPointsStock(itemId, forView) : forView;
}

/**
 * Loads an item with everything that its price and buttons depend on. Nearly all items have promotions, so they are
 * requested at the same time, unless the previous screen knows that an item of this type has none.
 */
export async function loadItem(itemId: Id, regionId: Id, knownType?: number) {
  const preloadedPromotions = hasPromotions(knownType) ? loadPromotions(itemId) : undefined;
  preloadedPromotions?.catch(() => {});
  const item = completeItem(await service.getItem(itemId, regionId));
  const { type } = item.item;
  if (isForPoints(item.item)) {
    return { item: await addPointsStock(itemId, item), promotions: emptyPromotions, isArbitrage: true };
  }
  if (!hasPromotions(type)) return { item, promotions: emptyPromotions, isArbitrage: false };
  return { item, ...(await (preloadedPromotions ?? loadPromotions(itemId))), isArbitrage: false };
}

/** Types of items that can't be bought together with value-added services. */
const TYPES_WITHOUT_SERVICES: (number | undefined)[] = [ItemType.gift, ItemType.valueAdded];

export function loadServices({ item }: ItemForView, sku: Sku | null): Promise<ValueAddedOffer[][]> {
  return sku && !TYPES_WITHOUT_SERVICES.includes(item.type)
    ? service.getExtensionInfo(sku.id)
    : Promise.resolve([]);
}

export async function loadVideo({ item }: ItemForView) {
  const videoId = item.extra?.videoId;
  return videoId ? service.getVideoInfo(videoId).catch(() => ({})) : {};
}
