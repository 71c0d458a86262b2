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

/** In all of them -1 stands for none. */
export interface PricingActions {
  'preorder/changeSkuPromotion': Action<{ shopId: Id; skuId: Id; itemPromotionId: Id }>;
  'preorder/changeShopPromotion': Action<{ shopId: Id; shopPromotionId: Id }>;
  'preorder/changePlatformPromotion': Action<{ currentPromotionId: Id }>;
  /** Chooses a coupon that a pledge has bought. */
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

/** The price of the whole order with what is chosen. The deposit of a presale stays what it is. */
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

/** Looks for the platform's promotions anew and takes the first, unless a pledge's coupon stands in its place. */
function* choosePlatformPromotion(order: DraftOrder): SagaGenerator<DraftOrder> {
  const promotions = yield* call(service.getPlatformPromotions, createPlatformPromotionsRequest(order));
  const first = order.defaultSuperGlobalCouponId ? null : promotions[0]?.id;
  return yield* priceOrder({ ...order, promotions, promotionId: promotionIdOf(first) });
}

function* applyShopPromotion(order: DraftOrder, shopId: Id, promotionId?: Id): SagaGenerator<DraftOrder> {
  const chosen = updateShop(order, shopId, { promotionId: promotionIdOf(promotionId) });
  const shop = findShop(chosen, shopId);
  if (!shop) return order;
  yield* call(service.getShopPrice, createShopPromotionRequest(chosen, shop, shop.promotionId));
  return yield* choosePlatformPromotion(chosen);
}

/** The line at its price with another promotion of its own; then its shop's promotions are looked for anew. */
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
  // One excludes the other.
  const defaultSuperGlobalCouponId = promotionId ? null : order.defaultSuperGlobalCouponId;
  return yield* priceOrder({ ...order, promotionId, defaultSuperGlobalCouponId });
}

function* chooseCoupon(order: DraftOrder, id: Id): SagaGenerator<DraftOrder> {
  const chosen = promotionIdOf(id) || null;
  if ((order.defaultSuperGlobalCouponId || null) === chosen) return order;
  const promotionId = chosen ? '' : order.promotionId;
  return yield* priceOrder({ ...order, defaultSuperGlobalCouponId: chosen, promotionId });
}

/** Whether a choice, or that of none, can be made once more. */
const isOffered = (offers: Promotion[] | undefined, id: PromotionChoice | undefined): id is number | '' =>
  id === '' || findPromotion(offers, id) !== undefined;

/** The order with the promotions that were chosen before, as far as they are still on offer. */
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
 * Prices the order with another choice. Until all answers are there the order stays as it is, and so it does when one
 * fails: what is seen, what it costs and what is ordered always belong together.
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
