import { type Id, sameId } from 'app/core/id';
import type { CatalogItem, ItemForView, Sku } from 'app/domain/item';
import type { CurrentPromotion, ItemPromotions } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getMaxLimit } from './skuRules';

/** Returns the promotion to show for the variant. An upcoming promotion takes precedence over a plain discount. */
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

/** The variant that is selected when the item opens: the preferred one, the default of the item, or the first. */
export function findInitialSku({ item, skus }: ItemForView, preferredId?: Id): Sku | null {
  const id = preferredId || item.extra?.defaultSkuId;
  return (id ? skus.find((sku) => sameId(sku.id, id)) : skus[0]) ?? null;
}

/** The current selection on the item screen, derived from the variant, its promotions and the quantity. */
export interface CurrentChoice {
  currentItem?: Sku | Partial<CatalogItem>;
  hasStock?: boolean;
  currentPromotion: CurrentPromotion | null;
  selectedQuantity: number;
}
