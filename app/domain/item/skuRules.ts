import { sameId } from 'app/core/id';
import type { Sku, SkuAttributeGroup } from 'app/domain/item';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { findSkuEntry } from 'app/domain/promotion/skuEntries';

/** Selected values by attribute name; undefined for attributes that aren't selected yet. */
export type AttributeChoice = Record<string, string | undefined>;

type OptionalPromotion = CurrentPromotion | null | undefined;

const getAttributeValue = (sku: Sku, attrKey: string) =>
  sku.attrs?.find((attribute) => attribute.attrKey === attrKey)?.attrVal;

/** The attribute values of a variant, to preselect them. */
export const getSortSelectedSku = (sku: Sku | null, groups: SkuAttributeGroup[]): AttributeChoice =>
  Object.fromEntries(
    groups.map(({ attrKey }) => [attrKey, sku ? getAttributeValue(sku, attrKey) : undefined]),
  );

export const findUnselectedGroup = (choice: AttributeChoice, groups: SkuAttributeGroup[]) =>
  groups.find(({ attrKey }) => choice[attrKey] === undefined);

/** The variant with the selected values; undefined until every attribute is selected. */
export function getCurretnSku(
  choice: AttributeChoice,
  groups: SkuAttributeGroup[],
  skus: Sku[],
): Sku | undefined {
  if (skus.length === 1) return skus[0];
  if (groups.length === 0 || findUnselectedGroup(choice, groups)) return undefined;
  return skus.find((sku) =>
    groups.every(({ attrKey }) => getAttributeValue(sku, attrKey) === choice[attrKey]),
  );
}

/** Leaves out the values that no variant has, because the user couldn't buy them. */
export const getCanMatchAttrs = ({ attrKey, skuAttributes }: SkuAttributeGroup, skus: Sku[]) =>
  skuAttributes.filter(({ attrVal }) => skus.some((sku) => getAttributeValue(sku, attrKey) === attrVal));

export const getSkuAttrImage = (choice: AttributeChoice, groups: SkuAttributeGroup[]) =>
  groups
    .flatMap(({ attrKey, skuAttributes }) =>
      skuAttributes.filter(({ attrVal, showImage }) => showImage && attrVal === choice[attrKey]),
    )
    .at(0)?.image;

const isFlashSale = (promotion: OptionalPromotion) =>
  promotion?.isStart === true && promotion.promotion.type === PromotionType.flashSale;

/** Whether the variant is in stock. Flash sales have a separate stock. */
export function getHasStock(sku: Pick<Sku, 'id' | 'stockQuantity'>, promotion: OptionalPromotion): boolean {
  const inSale = isFlashSale(promotion)
    ? promotion?.skuWithPromotions.find((entry) => sameId(entry.sku.id, sku.id))
    : undefined;
  return (inSale ? (inSale.promotionInfo?.remainStockQuantity ?? 0) : sku.stockQuantity) > 0;
}

/**
 * Whether to show an attribute value as unavailable: combined with the current selection, it has no variant or one that
 * is out of stock.
 */
export function detectionStock(
  choice: AttributeChoice,
  { attrKey, attrVal }: { attrKey: string; attrVal: string },
  skus: Sku[],
  promotion: OptionalPromotion,
): boolean {
  const wantedAttributes = Object.entries({ ...choice, [attrKey]: attrVal }).filter(
    ([, value]) => value !== undefined,
  );
  const matching = skus.filter((sku) =>
    wantedAttributes.every(([key, value]) => getAttributeValue(sku, key) === value),
  );
  return matching.length === 0 || matching.some((sku) => !getHasStock(sku, promotion));
}

const parseNumber = (value: unknown) =>
  value === undefined || value === null || value === '' || Number.isNaN(Number(value))
    ? undefined
    : Number(value);

/** The part of the stock that may be sold online; undefined if the shop doesn't separate it. */
export const getOnlineStock = (sku: Sku | null | undefined) => parseNumber(sku?.extra?.onlineStockQuantity);

/** The promotion's limit per order for this variant. */
export const getQuantityPerorder = (promotion: OptionalPromotion, sku: Sku | null) =>
  findSkuEntry(promotion?.promotion.behaviorParams?.skusWithDiscount, sku?.id)?.quantityPerOrder;

/** The highest quantity that can be ordered. A `purchaseLimit` of 0 means no limit. */
export function getMaxLimit(sku: Sku, promotion: OptionalPromotion, purchaseLimit: number): number {
  const info = promotion?.currentSkuInfo?.promotionInfo;
  const canBuy = parseNumber(info?.canBuyQuantity);
  const capped = (...quantities: (number | undefined)[]) =>
    Math.min(...quantities.map((quantity) => quantity ?? 0), purchaseLimit || Infinity);

  const type = promotion?.promotion.type;
  const onlineStock = getOnlineStock(sku) ?? sku.stockQuantity;
  if (isFlashSale(promotion)) return capped(info?.remainStockQuantity, canBuy);
  if (promotion?.isStart && type === PromotionType.pledge) return capped(canBuy);
  if (type === PromotionType.staffPurchase) return capped(onlineStock, canBuy ?? onlineStock);
  const perOrder = getQuantityPerorder(promotion, sku);
  return perOrder && sku.stockQuantity ? capped(perOrder, onlineStock) : capped(sku.stockQuantity);
}

const PER_ORDER_TYPES: readonly number[] = [PromotionType.companyPurchase, PromotionType.companyProject];

/** The limit per order to show next to the quantity. Other promotions enforce theirs without showing it. */
export const getShownOrderLimit = (promotion: OptionalPromotion, sku: Sku | null) =>
  promotion && PER_ORDER_TYPES.includes(promotion.promotion.type)
    ? getQuantityPerorder(promotion, sku)
    : undefined;

/** The quantity to use after the user has selected another variant. */
export function getSelectSkuInfo(sku: Sku, quantity: number, promotion: OptionalPromotion): number {
  const keptQuantity = quantity > sku.stockQuantity ? 1 : Math.max(quantity, 1);
  return Math.min(keptQuantity, getShownOrderLimit(promotion, sku) || keptQuantity);
}
