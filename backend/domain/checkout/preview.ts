/*
 * Checks a checkout request and turns the priced result into the preview that the buyer sees.
 * `assertOrderable` needs only the request and belongs before pricing, while
 * `assertPledgesRunning` needs the discounts that pricing has chosen. `toCheckoutPreview` then
 * builds the shops and their lines, and derives the totals from the cuts stored in each line.
 * Nothing in the state is changed here.
 */
import type { PreOrderPreview, RichSku, RichSkusByShop } from 'app/domain/checkout';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { HttpError } from '../../httpError';
import type { Address } from '../accounts/addresses';
import { findSku, type Goods, OFFICIAL_SHOP_ID } from '../catalog/catalog';
import { getRegionalSku } from '../catalog/regionalStock';
import { getOriginFee, getPaidFee } from '../orders/amounts';
import { getGoodsSource } from '../orders/goodsSource';
import { isCovered, isRunning } from '../promotions/promotion';
import { findShop } from '../shops/shops';
import { assertSellable, getPurchaseLimit, toServiceRelation } from './cart';
import type { Discount } from './discount';
import type { CheckoutRequest, PricedCheckout, PricedLine, PricedShop } from './priceCheckout';
import type { PurchaseContext } from './purchaseContext';

/**
 * The item carries the name of its own shop. The lookup is needed only if the item is sold under
 * another shop's ID.
 */
export const getShopName = (shopId: number, { item }: Goods) =>
  item.shopId === shopId ? item.shopName : findShop(shopId).name;

/** Rejects items that can't be ordered, before calculating any price. */
export function assertOrderable({ state, buyer, region }: PurchaseContext, { shops }: CheckoutRequest) {
  // The pieces are added up per variant over all shops, because stock and purchase limit apply to
  // the sum: two lines of 3 pieces need a stock of 6.
  const pieces = new Map<number, number>();
  for (const { skuId, quantity } of shops.flatMap(({ lines }) => lines)) {
    if (quantity < 1) throw new HttpError(400, '商品数量不能小于1');
    pieces.set(skuId, (pieces.get(skuId) ?? 0) + quantity);
  }
  // Also covers a request whose shops have no lines.
  if (!pieces.size) throw new HttpError(400, '请选择要购买的商品');
  for (const [skuId, quantity] of pieces) {
    const { goods, sku } = findSku(state.catalog, skuId);
    // Items of type 8 skip this check. `assertPledgesRunning` handles them after pricing.
    if (goods.item.type !== 8) assertSellable(goods);
    if (quantity > getRegionalSku(state, goods, sku, region).stockQuantity)
      throw new HttpError(400, '库存不足');
    if (quantity > getPurchaseLimit(state, sku, buyer)) throw new HttpError(400, '您的购买数量超出限购数量');
  }
}

/** Rejects pledges that have ended, or that the buyer already has. */
export function assertPledgesRunning({ shops }: PricedCheckout) {
  // An item of type 8 can be bought only through its pledge promotion. If pricing didn't apply
  // one, the pledge is no longer available to this buyer.
  for (const { goods, discount } of shops.flatMap(({ lines }) => lines))
    if (goods.item.type === 8 && discount?.promotion.type !== PromotionType.pledge)
      throw new HttpError(400, '您已参与过该活动，或活动已结束');
}

const getPromotions = (discounts: Discount[]) => discounts.map(({ promotion }) => promotion);

/**
 * Services have no cuts, so their full price counts once per piece. `placeOrders` uses the same
 * sum to check the total.
 */
export const getServicesFee = ({ services, quantity }: PricedLine) =>
  services.reduce((sum, { price }) => sum + price * quantity, 0);

const total = (lines: PricedLine[], amountOf: (line: PricedLine) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0);

function toRichSku({ state }: PurchaseContext, line: PricedLine): RichSku {
  const { goods, sku, quantity, discounts, discount, services, cuts } = line;
  // Shows the first running offer that covers the item. Whether the gift can still be given is
  // checked when the order is placed.
  const gift = state.giftOffers.find(
    (offer) => isCovered(offer, goods.item.id) && isRunning(offer, state.now()),
  );
  return {
    sku,
    item: { id: goods.item.id, mainImage: goods.item.mainImage, source: getGoodsSource(goods) },
    quantity,
    originFee: getOriginFee(line),
    fee: getOriginFee(line) - cuts.item,
    discount: cuts.item,
    depositFee: discount?.deposit,
    promotionId: discount?.promotion.id ?? null,
    skuPromotions: getPromotions(discounts),
    valueAddRelations: services.map(({ id }) => toServiceRelation(state, id, quantity)),
    giftPromotionId: gift?.promotion.id,
  };
}

/**
 * The shop's name is taken through its first line, so each shop needs at least one.
 */
const toRichSkusByShop = (
  context: PurchaseContext,
  { shopId, lines, discounts, discount }: PricedShop,
): RichSkusByShop => ({
  shop: { id: shopId, name: getShopName(shopId, lines[0].goods) },
  promotionId: discount?.promotion.id ?? null,
  shipmentPromotionId: null,
  shopPromotions: getPromotions(discounts),
  richSkus: lines.map((line) => toRichSku(context, line)),
  depositFee: total(lines, ({ discount: own }) => own?.deposit ?? 0),
  sign: shopId === OFFICIAL_SHOP_ID ? 1 : 2,
});

export function toCheckoutPreview(
  context: PurchaseContext,
  priced: PricedCheckout,
  receiver: Address | undefined,
): PreOrderPreview {
  const { shops, discounts, discount } = priced;
  const lines = shops.flatMap((shop) => shop.lines);
  const services = total(lines, getServicesFee);
  const fee = total(lines, getPaidFee) + services;
  // Adds back only the platform's cuts, so `discount` below is the platform's reduction alone,
  // while `totalDiscount` has all reductions. With a `fee` of 8000, platform cuts of 500 and a
  // full price of 10000, `originFee` is 8500, `discount` 500 and `totalDiscount` 2000.
  const originFee = fee + total(lines, ({ cuts }) => cuts.platform);
  const feeWithoutPromotions = total(lines, getOriginFee) + services;
  // Pledge coupons compete with the platform's promotions for the same single choice, but the
  // preview lists them separately. The chosen one therefore appears either in `promotionId` or in
  // `defaultSuperGlobalCouponId`, and the other is null.
  const pledged = discounts.filter(({ promotion }) => promotion.type === PromotionType.pledgeCoupon);
  const isPledged = discount?.promotion.type === PromotionType.pledgeCoupon;
  // Bundles are listed once more for the whole checkout, and the field is left out if there are
  // none.
  const combined = shops.flatMap((shop) =>
    shop.discount?.promotion.type === PromotionType.combination ? [shop.discount.promotion] : [],
  );
  // Removes the owner's ID from the address. Without an address, `receiverInfo` is an empty
  // object.
  const { personId, ...receiverInfo } = receiver ?? {};
  return {
    richSkusByShops: shops.map((shop) => toRichSkusByShop(context, shop)),
    receiverInfo,
    fee,
    originFee,
    discount: originFee - fee,
    feeWithoutPromotions,
    totalDiscount: feeWithoutPromotions - fee,
    promotionId: isPledged ? null : (discount?.promotion.id ?? null),
    promotions: getPromotions(discounts.filter((one) => !pledged.includes(one))),
    superGlobalCoupons: getPromotions(pledged),
    defaultSuperGlobalCouponId: isPledged ? discount.promotion.id : null,
    ...(combined.length && { shopPromotions: combined }),
    sign: 2,
    payType: 1,
    totalNumber: total(lines, ({ quantity }) => quantity),
  };
}
