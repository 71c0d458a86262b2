import type { Id } from 'app/core/id';
import { sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { PromotionChoice, RichSku, RichSkusByShop } from 'app/domain/checkout';
import { getServicesFee } from 'app/domain/checkout/lineFlags';
import { findPromotion, promotionIdOf } from 'app/domain/checkout/promotionChoice';
import type { Promotion } from 'app/domain/promotion';
import * as service from 'app/services/checkout';
import { queueChange } from './queue';
import type { DraftOrder } from './state';
import {
  createPlatformPriceRequest,
  createPlatformPromotionsRequest,
  createShopPromotionRequest,
} from './submission';

/** Actions for selecting promotions. The ID -1 means no promotion. */
export interface PricingActions {
  'preorder/changeSkuPromotion': Action<{ shopId: Id; skuId: Id; itemPromotionId: Id }>;
  'preorder/changeShopPromotion': Action<{ shopId: Id; shopPromotionId: Id }>;
  'preorder/changePlatformPromotion': Action<{ currentPromotionId: Id }>;
  /** Selects a coupon that was bought with a pledge (认筹). */
  'preorder/changeSuperPromotion': Action<{ currentPromotionId: Id }>;
}

const updateShop = (order: DraftOrder, shopId: Id, fields: Partial<RichSkusByShop>): DraftOrder => ({
  ...order,
  richSkusByShops: order.richSkusByShops.map((shop) =>
    sameId(shop.shop.id, shopId) ? { ...shop, ...fields } : shop,
  ),
});

const findShop = ({ richSkusByShops }: DraftOrder, shopId: Id) =>
  richSkusByShops.find(({ shop }) => sameId(shop.id, shopId));

/** Loads the price of the whole order with the selected promotions. The deposit of a presale doesn't change. */
function* priceOrder(order: DraftOrder): SagaGenerator<DraftOrder> {
  const { fee, originFee } = yield* call(service.getPlatformPrice, createPlatformPriceRequest(order));
  const services = getServicesFee(order.richSkusByShops.flatMap(({ richSkus }) => richSkus));
  if (order.stage === 1) return order;
  return {
    ...order,
    fee: fee + services,
    originFee: originFee + services,
    discount: originFee - fee,
    totalDiscount: order.feeWithoutPromotions - fee - services,
  };
}

/** Loads the platform-wide promotions and selects the first one, unless the buyer uses a pledge coupon instead. */
function* choosePlatformPromotion(order: DraftOrder): SagaGenerator<DraftOrder> {
  const promotions = yield* call(service.getPlatformPromotions, createPlatformPromotionsRequest(order));
  const first = order.defaultSuperGlobalCouponId ? null : promotions[0]?.id;
  return yield* priceOrder({ ...order, promotions, promotionId: promotionIdOf(first) });
}

function* applyShopPromotion(order: DraftOrder, shopId: Id, promotionId?: Id): SagaGenerator<DraftOrder> {
  const selected = updateShop(order, shopId, { promotionId: promotionIdOf(promotionId) });
  const shop = findShop(selected, shopId);
  if (!shop) return order;
  yield* call(service.getShopPrice, createShopPromotionRequest(selected, shop, shop.promotionId));
  return yield* choosePlatformPromotion(selected);
}

/**
 * Loads the price of an order line after its promotion has changed. The promotions of its shop depend on that price, so
 * they are loaded again, too.
 */
function* applyLinePromotion(
  order: DraftOrder,
  shop: RichSkusByShop,
  line: RichSku,
): SagaGenerator<DraftOrder> {
  const { sku, quantity, promotionId } = line;
  const { fee, originFee } = yield* call(service.getSkuPrice, { skuId: sku.id, quantity, promotionId });
  const priced = {
    ...line,
    fee,
    originFee,
    discount: originFee - fee,
    skuPromotionPrice: fee / quantity,
  };
  const shopId = shop.shop.id;
  const richSkus = shop.richSkus.map((one) => (one.sku.id === sku.id ? priced : one));
  const pricedShop = { ...shop, richSkus };
  const changed = updateShop(order, shopId, { richSkus });
  const shopPromotions = yield* call(
    service.getShopPromotions,
    createShopPromotionRequest(changed, pricedShop, null),
  );
  return yield* applyShopPromotion(
    updateShop(changed, shopId, { shopPromotions }),
    shopId,
    shopPromotions[0]?.id,
  );
}

function* chooseForLine(order: DraftOrder, skuId: Id, itemPromotionId: Id): SagaGenerator<DraftOrder> {
  const hasLine = ({ sku }: RichSku) => sameId(sku.id, skuId);
  const shop = order.richSkusByShops.find(({ richSkus }) => richSkus.some(hasLine));
  const line = shop?.richSkus.find(hasLine);
  if (!shop || !line) return order;
  const promotion = findPromotion(line.skuPromotions, promotionIdOf(itemPromotionId));
  const promotionId = promotionIdOf(promotion?.id);
  return promotionId === line.promotionId
    ? order
    : yield* applyLinePromotion(order, shop, { ...line, promotionId });
}

function* chooseForShop(order: DraftOrder, shopId: Id, promotionId: Id): SagaGenerator<DraftOrder> {
  const isSame = findShop(order, shopId)?.promotionId === promotionIdOf(promotionId);
  return isSame ? order : yield* applyShopPromotion(order, shopId, promotionId);
}

function* chooseForPlatform(order: DraftOrder, id: Id): SagaGenerator<DraftOrder> {
  const promotionId = promotionIdOf(id);
  if (order.promotionId === promotionId) return order;
  // A platform-wide promotion can't be combined with a pledge coupon.
  const defaultSuperGlobalCouponId = promotionId ? null : order.defaultSuperGlobalCouponId;
  return yield* priceOrder({ ...order, promotionId, defaultSuperGlobalCouponId });
}

function* chooseCoupon(order: DraftOrder, id: Id): SagaGenerator<DraftOrder> {
  const selected = promotionIdOf(id) || null;
  if ((order.defaultSuperGlobalCouponId || null) === selected) return order;
  const promotionId = selected ? '' : order.promotionId;
  return yield* priceOrder({ ...order, defaultSuperGlobalCouponId: selected, promotionId });
}

/** Whether a previous selection is still available. "No promotion" always is. */
const isOffered = (offers: Promotion[] | undefined, id: PromotionChoice | undefined): id is number | '' =>
  id === '' || findPromotion(offers, id) !== undefined;

/** Applies the promotions of a previous order, as far as they are still available. */
export function* restorePromotions(order: DraftOrder, before: DraftOrder): SagaGenerator<DraftOrder> {
  let priced = order;
  for (const { sku, promotionId } of before.richSkusByShops.flatMap(({ richSkus }) => richSkus)) {
    const line = priced.richSkusByShops
      .flatMap(({ richSkus }) => richSkus)
      .find((one) => one.sku.id === sku.id);
    if (isOffered(line?.skuPromotions, promotionId))
      priced = yield* chooseForLine(priced, sku.id, promotionId);
  }
  for (const { shop, promotionId } of before.richSkusByShops) {
    if (isOffered(findShop(priced, shop.id)?.shopPromotions, promotionId))
      priced = yield* chooseForShop(priced, shop.id, promotionId);
  }
  const { promotionId, defaultSuperGlobalCouponId: couponId } = before;
  if (isOffered(priced.promotions, promotionId)) priced = yield* chooseForPlatform(priced, promotionId);
  return isOffered(priced.superGlobalCoupons, couponId) ? yield* chooseCoupon(priced, couponId) : priced;
}

/**
 * Selects a promotion and loads the new prices. The state changes only when all requests have succeeded, so that the
 * displayed selection, the price and the submitted order always match.
 */
const changePromotion = (choose: (order: DraftOrder) => SagaGenerator<DraftOrder>) =>
  queueChange(function* () {
    const order = yield* select(({ preorder }) => preorder);
    if (order.failure) return;
    const priced = yield* choose(order);
    if (priced !== order) yield* put({ type: 'preorder/setPrices', payload: priced });
  });

export const pricingEffects: EffectsOf<PricingActions> = {
  changeSkuPromotion: ({ skuId, itemPromotionId }) =>
    changePromotion((order) => chooseForLine(order, skuId, itemPromotionId)),
  changeShopPromotion: ({ shopId, shopPromotionId }) =>
    changePromotion((order) => chooseForShop(order, shopId, shopPromotionId)),
  changePlatformPromotion: ({ currentPromotionId }) =>
    changePromotion((order) => chooseForPlatform(order, currentPromotionId)),
  changeSuperPromotion: ({ currentPromotionId }) =>
    changePromotion((order) => chooseCoupon(order, currentPromotionId)),
};
