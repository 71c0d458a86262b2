import type { Id } from 'app/core/id';
import { sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { PromotionChoice, RichSku, RichSkusByShop } from 'app/records/checkout';
import { servicesFee } from 'app/records/checkout/lineFlags';
import { promotionIdOf, promotionIn } from 'app/records/checkout/promotionChoice';
import type { Promotion } from 'app/records/promotion';
import * as service from 'app/services/checkout';
import { queueChange } from './queue';
import type { DraftOrder } from './state';
import { platformOffersRequest, platformPriceRequest, shopRequest } from './submission';

/** In all of them -1 stands for none. */
export interface PricingActions {
  'preorder/changeSkuPromotion': Action<{ shopId: Id; skuId: Id; itemPromotionId: Id }>;
  'preorder/changeShopPromotion': Action<{ shopId: Id; shopPromotionId: Id }>;
  'preorder/changePlatformPromotion': Action<{ currentPromotionId: Id }>;
  /** Chooses a coupon that a pledge has bought. */
  'preorder/changeSuperPromotion': Action<{ currentPromotionId: Id }>;
}

const withShop = (order: DraftOrder, shopId: Id, fields: Partial<RichSkusByShop>): DraftOrder => ({
  ...order,
  richSkusByShops: order.richSkusByShops.map((shop) =>
    sameId(shop.shop.id, shopId) ? { ...shop, ...fields } : shop,
  ),
});

const shopIn = ({ richSkusByShops }: DraftOrder, shopId: Id) =>
  richSkusByShops.find(({ shop }) => sameId(shop.id, shopId));

/** The price of the whole order with what is chosen. The deposit of a presale stays what it is. */
function* priceOrder(order: DraftOrder): SagaGenerator<DraftOrder> {
  const { fee, originFee } = yield* call(service.getPlatformPrice, platformPriceRequest(order));
  const services = servicesFee(order.richSkusByShops.flatMap(({ richSkus }) => richSkus));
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
function* priceForPlatform(order: DraftOrder): SagaGenerator<DraftOrder> {
  const promotions = yield* call(service.getPlatformPromotions, platformOffersRequest(order));
  const first = order.defaultSuperGlobalCouponId ? null : promotions[0]?.id;
  return yield* priceOrder({ ...order, promotions, promotionId: promotionIdOf(first) });
}

function* priceForShop(order: DraftOrder, shopId: Id, promotionId?: Id): SagaGenerator<DraftOrder> {
  const chosen = withShop(order, shopId, { promotionId: promotionIdOf(promotionId) });
  const shop = shopIn(chosen, shopId);
  if (!shop) return order;
  yield* call(service.getShopPrice, shopRequest(chosen, shop, shop.promotionId));
  return yield* priceForPlatform(chosen);
}

/** The line at its price with another promotion of its own; then its shop's promotions are looked for anew. */
function* priceForLine(order: DraftOrder, shop: RichSkusByShop, line: RichSku): SagaGenerator<DraftOrder> {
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
  const changed = withShop(order, shopId, { richSkus });
  const shopPromotions = yield* call(service.getShopPromotions, shopRequest(changed, pricedShop, null));
  return yield* priceForShop(withShop(changed, shopId, { shopPromotions }), shopId, shopPromotions[0]?.id);
}

function* chooseForLine(order: DraftOrder, skuId: Id, itemPromotionId: Id): SagaGenerator<DraftOrder> {
  const hasLine = ({ sku }: RichSku) => sameId(sku.id, skuId);
  const shop = order.richSkusByShops.find(({ richSkus }) => richSkus.some(hasLine));
  const line = shop?.richSkus.find(hasLine);
  if (!shop || !line) return order;
  const offered = promotionIn(line.skuPromotions, promotionIdOf(itemPromotionId));
  const promotionId = promotionIdOf(offered?.id);
  return promotionId === line.promotionId
    ? order
    : yield* priceForLine(order, shop, { ...line, promotionId });
}

function* chooseForShop(order: DraftOrder, shopId: Id, promotionId: Id): SagaGenerator<DraftOrder> {
  const isSame = shopIn(order, shopId)?.promotionId === promotionIdOf(promotionId);
  return isSame ? order : yield* priceForShop(order, shopId, promotionId);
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
const isThere = (offers: Promotion[] | undefined, id: PromotionChoice | undefined): id is number | '' =>
  id === '' || promotionIn(offers, id) !== undefined;

/** The order with the promotions that were chosen before, as far as they are still on offer. */
export function* chooseAsBefore(order: DraftOrder, before: DraftOrder): SagaGenerator<DraftOrder> {
  let priced = order;
  for (const { sku, promotionId } of before.richSkusByShops.flatMap(({ richSkus }) => richSkus)) {
    const line = priced.richSkusByShops
      .flatMap(({ richSkus }) => richSkus)
      .find((one) => one.sku.id === sku.id);
    if (isThere(line?.skuPromotions, promotionId)) priced = yield* chooseForLine(priced, sku.id, promotionId);
  }
  for (const { shop, promotionId } of before.richSkusByShops) {
    if (isThere(shopIn(priced, shop.id)?.shopPromotions, promotionId))
      priced = yield* chooseForShop(priced, shop.id, promotionId);
  }
  const { promotionId, defaultSuperGlobalCouponId: couponId } = before;
  if (isThere(priced.promotions, promotionId)) priced = yield* chooseForPlatform(priced, promotionId);
  return isThere(priced.superGlobalCoupons, couponId) ? yield* chooseCoupon(priced, couponId) : priced;
}

/**
 * Prices the order with another choice. Until all answers are there the order stays as it is, and so it does when one
 * fails: what is seen, what it costs and what is ordered always belong together.
 */
const change = (choose: (order: DraftOrder) => SagaGenerator<DraftOrder>) =>
  queueChange(function* () {
    const order = yield* select(({ preorder }) => preorder);
    if (order.failure) return;
    const priced = yield* choose(order);
    if (priced !== order) yield* put({ type: 'preorder/priced', payload: priced });
  });

export const pricingEffects: EffectsOf<PricingActions> = {
  changeSkuPromotion: ({ skuId, itemPromotionId }) =>
    change((order) => chooseForLine(order, skuId, itemPromotionId)),
  changeShopPromotion: ({ shopId, shopPromotionId }) =>
    change((order) => chooseForShop(order, shopId, shopPromotionId)),
  changePlatformPromotion: ({ currentPromotionId }) =>
    change((order) => chooseForPlatform(order, currentPromotionId)),
  changeSuperPromotion: ({ currentPromotionId }) =>
    change((order) => chooseCoupon(order, currentPromotionId)),
};
