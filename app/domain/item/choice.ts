import { type Id, sameId } from 'app/core/id';
import type { CatalogItem, ItemForView, Sku } from 'app/domain/item';
import type { CurrentPromotion, ItemPromotions } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getMaxLimit } from './skuRules';

/** The promotion that prices the variant now; one that warms up stands before a mere reduction. */
function findCurrentPromotion(sku: Sku, promotions: ItemPromotions): CurrentPromotion | null {
  const { skuPromotions = [], skuPricesByDefaultPromotion = [], warmupSkuPromotion } = promotions;
  const inForce = skuPricesByDefaultPromotion.find(({ skuId }) => sameId(skuId, sku.id));
  const running = inForce && skuPromotions.find(({ promotion }) => sameId(promotion.id, inForce.promotionId));
  const isWarmingUp = warmupSkuPromotion && (!running || running.promotion.type === PromotionType.reduction);
  const found = isWarmingUp ? warmupSkuPromotion : running;
  if (!found) return null;
  const currentSkuInfo = found.skuWithPromotions?.find((entry) => sameId(entry.sku.id, sku.id));
  return { ...found, isStart: !isWarmingUp, currentSkuInfo };
}

export function getCurrentChoice(
  { item }: ItemForView,
  sku: Sku | null,
  promotions: ItemPromotions,
  quantity = 1,
): CurrentChoice {
  const currentPromotion = sku && findCurrentPromotion(sku, promotions);
  const isFlashSale =
    currentPromotion?.isStart && currentPromotion.promotion.type === PromotionType.flashSale;
  const stock = isFlashSale
    ? currentPromotion.currentSkuInfo?.promotionInfo?.remainStockQuantity
    : (sku ?? item).stockQuantity;
  const hasStock = (stock ?? 0) > 0;
  const maxQuantity = sku ? getMaxLimit(sku, currentPromotion, 0) : quantity;
  return {
    currentItem: sku ?? item,
    hasStock,
    currentPromotion,
    selectedQuantity: hasStock ? Math.max(Math.min(quantity, maxQuantity), 1) : 0,
  };
}

/** The variant that an item opens with: the one asked for, else the item's own choice, else the first. */
export function findInitialSku({ item, skus }: ItemForView, preferredId?: Id): Sku | null {
  const id = preferredId || item.extra?.defaultSkuId;
  return (id ? skus.find((sku) => sameId(sku.id, id)) : skus[0]) ?? null;
}

/** What can be bought now: it follows from the variant, the promotions and the quantity. */
export interface CurrentChoice {
  currentItem?: Sku | Partial<CatalogItem>;
  hasStock?: boolean;
  currentPromotion: CurrentPromotion | null;
  selectedQuantity: number;
}
