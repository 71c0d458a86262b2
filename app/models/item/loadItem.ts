import { type Id, sameId } from 'app/core/id';
import { type ItemForView, ItemType, isForPoints, type Sku, type ValueAddedOffer } from 'app/records/item';
import * as service from 'app/services/item';
import { getDiffTime } from 'app/services/system';
import { type ItemEntry, noPromotions, wholeItem, wholePromotions } from './entry';

const hasOffers = (type: number | undefined) => !isForPoints({ type }) && type !== ItemType.valueAdded;

export async function loadPromotions(itemId: Id) {
  const [promotions, diffTime] = await Promise.all([service.getPromotions(itemId), getDiffTime()]);
  return { promotions: wholePromotions(promotions), diffTime };
}

/** The stock of a points item is kept apart. */
async function withPointsStock<Item extends { skus: Sku[] }>(itemId: Id, item: Item): Promise<Item> {
  const stock = await service.getIntegralStock(itemId);
  const skus = item.skus.map((sku): Sku => {
    const ofSku = stock.find(({ skuId }) => sameId(skuId, sku.id));
    return { ...sku, ...ofSku, id: sku.id, isArbitrage: true };
  });
  return { ...item, skus };
}

/** What differs from region to region. */
export async function loadForRegion({ itemId, isArbitrage }: ItemEntry, regionId: Id) {
  const forView = await service.getItemInfo(itemId, regionId);
  return isArbitrage ? withPointsStock(itemId, forView) : forView;
}

/**
 * An item with what decides its price and its buttons. Nearly every item has promotions, so that they are asked for
 * together with the item unless its type, if the opening screen knows it, tells otherwise.
 */
export async function loadItem(itemId: Id, regionId: Id, knownType?: number) {
  const early = hasOffers(knownType) ? loadPromotions(itemId) : undefined;
  early?.catch(() => {});
  const item = wholeItem(await service.getItem(itemId, regionId));
  const { type } = item.item;
  if (isForPoints(item.item)) {
    return { item: await withPointsStock(itemId, item), promotions: noPromotions, isArbitrage: true };
  }
  if (!hasOffers(type)) return { item, promotions: noPromotions, isArbitrage: false };
  return { item, ...(await (early ?? loadPromotions(itemId))), isArbitrage: false };
}

/** Gifts and value-added services have no services of their own. */
const TYPES_WITHOUT_SERVICES: (number | undefined)[] = [ItemType.gift, ItemType.valueAdded];

export function servicesOf({ item }: ItemForView, sku: Sku | null): Promise<ValueAddedOffer[][]> {
  return sku && !TYPES_WITHOUT_SERVICES.includes(item.type)
    ? service.getExtensionInfo(sku.id)
    : Promise.resolve([]);
}

export async function videoOf({ item }: ItemForView) {
  const videoId = item.extra?.videoId;
  return videoId ? service.getVideoInfo(videoId).catch(() => ({})) : {};
}
