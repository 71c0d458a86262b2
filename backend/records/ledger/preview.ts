/*
 * Checks what a buyer wants to order and turns the priced result into the preview shown at
 * checkout. The check for stock and limits needs only the wanted lines, while the one for pledges
 * needs prices, since it looks at the discount a line received. The preview is then put together
 * from lines to shops to the whole, with each level naming its own promotions. Amounts are summed
 * from the lines' cuts, so nothing is priced a second time here.
 */
import type { PreOrderPreview, RichSku, RichSkusByShop } from 'app/records/checkout';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { HttpError } from '../../httpError';
import type { Address } from '../addresses';
import { checkSellable, limitOf, relationOf } from '../cart';
import { type Goods, OWN_SHOP, skuById } from '../catalogue';
import { isCovered, isRunning } from '../promotion';
import { shopById } from '../shops';
import { skuIn } from '../stock';
import { originFeeOf, paidFeeOf } from './amounts';
import type { Buying } from './buying';
import type { Discount } from './discount';
import type { Priced, PricedLine, PricedShop, Wanted } from './price';
import { sourceOf } from './source';

/**
 * The goods carry the name of their own shop; the shop list is asked only when another shop sells
 * them.
 */
export const shopNameOf = (shopId: number, { item }: Goods) =>
  item.shopId === shopId ? item.shopName : shopById(shopId).name;

/** What can't be ordered is refused before anybody sees a price. */
export function checkOrderable({ state, buyer, region }: Buying, { shops }: Wanted) {
  // Pieces are added up by sku before stock and limit are checked: lines of 2 and 3 of one sku
  // have to pass as 5, though each might pass alone.
  const pieces = new Map<number, number>();
  for (const { skuId, quantity } of shops.flatMap(({ lines }) => lines)) {
    // Checked on each line before adding, so a negative quantity can't lower the sum of another
    // line.
    if (quantity < 1) throw new HttpError(400, '商品数量不能小于1');
    pieces.set(skuId, (pieces.get(skuId) ?? 0) + quantity);
  }
  if (!pieces.size) throw new HttpError(400, '请选择要购买的商品');
  for (const [skuId, quantity] of pieces) {
    const { goods, sku } = skuById(state.catalogue, skuId);
    // Goods of type 8 skip this check and are judged by their discount in checkPledges, but stock
    // and limits still hold for them.
    if (goods.item.type !== 8) checkSellable(goods);
    if (quantity > skuIn(state, goods, sku, region).stockQuantity) throw new HttpError(400, '库存不足');
    if (quantity > limitOf(state, sku, buyer)) throw new HttpError(400, '您的购买数量超出限购数量');
  }
}

/** A pledge is for sale only while it runs. */
export function checkPledges({ shops }: Priced) {
  // Having no discount counts as a failure too, as does any promotion other than a pledge.
  for (const { goods, discount } of shops.flatMap(({ lines }) => lines))
    if (goods.item.type === 8 && discount?.promotion.type !== PromotionType.pledge)
      throw new HttpError(400, '您已参与过该活动，或活动已结束');
}

const promotionsOf = (discounts: Discount[]) => discounts.map(({ promotion }) => promotion);

/**
 * Services are charged for each piece: one at 500 on a line of 3 pieces adds 1500.
 */
export const servicesFee = ({ services, quantity }: PricedLine) =>
  services.reduce((sum, { price }) => sum + price * quantity, 0);

const total = (lines: PricedLine[], amountOf: (line: PricedLine) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0);

/**
 * The fee of a line takes off only the item's own cut. Cuts of the shop and the platform show up
 * in the totals of the preview, and so do the fees for services.
 */
function lineOf({ state }: Buying, line: PricedLine): RichSku {
  const { goods, sku, quantity, discounts, discount, services, cuts } = line;
  // If several running offers cover the item, the first in the list is taken.
  const gift = state.giftOffers.find(
    (offer) => isCovered(offer, goods.item.id) && isRunning(offer, state.now()),
  );
  return {
    sku,
    item: { id: goods.item.id, mainImage: goods.item.mainImage, source: sourceOf(goods) },
    quantity,
    originFee: originFeeOf(line),
    fee: originFeeOf(line) - cuts.item,
    discount: cuts.item,
    depositFee: discount?.deposit,
    promotionId: discount?.promotion.id ?? null,
    skuPromotions: promotionsOf(discounts),
    valueAddRelations: services.map(({ id }) => relationOf(state, id, quantity)),
    giftPromotionId: gift?.promotion.id,
  };
}

/**
 * Needs at least one line, because the shop's name is looked up through the first line's goods.
 */
const shopOf = (buying: Buying, { shopId, lines, discounts, discount }: PricedShop): RichSkusByShop => ({
  shop: { id: shopId, name: shopNameOf(shopId, lines[0].goods) },
  promotionId: discount?.promotion.id ?? null,
  shipmentPromotionId: null,
  shopPromotions: promotionsOf(discounts),
  richSkus: lines.map((line) => lineOf(buying, line)),
  depositFee: total(lines, ({ discount: own }) => own?.deposit ?? 0),
  sign: shopId === OWN_SHOP ? 1 : 2,
});

export function previewOf(buying: Buying, priced: Priced, receiver: Address | undefined): PreOrderPreview {
  const { shops, discounts, discount } = priced;
  const lines = shops.flatMap((shop) => shop.lines);
  const services = total(lines, servicesFee);
  // Three totals, each including services. With lines at 10000 before and 8200 after all cuts,
  // platform cuts of 300 and services of 200, fee is 8400, originFee 8700 and feeWithoutPromotions
  // 10200; that shows a discount of 300 and a total discount of 1800.
  const fee = total(lines, paidFeeOf) + services;
  const originFee = fee + total(lines, ({ cuts }) => cuts.platform);
  const feeWithoutPromotions = total(lines, originFeeOf) + services;
  // Coupons of this type are reported in fields of their own, so they are left out of the general
  // promotions, and promotionId stays null when one of them is applied.
  const pledged = discounts.filter(({ promotion }) => promotion.type === PromotionType.pledgeCoupon);
  const isPledged = discount?.promotion.type === PromotionType.pledgeCoupon;
  // Stays empty when no shop applies a combination, and the preview then has no shopPromotions
  // field at all.
  const combined = shops.flatMap((shop) =>
    shop.discount?.promotion.type === PromotionType.combination ? [shop.discount.promotion] : [],
  );
  // Takes the owner's id out of the address before it goes into the preview; without an address
  // the receiver info is an empty object.
  const { personId, ...receiverInfo } = receiver ?? {};
  return {
    richSkusByShops: shops.map((shop) => shopOf(buying, shop)),
    receiverInfo,
    fee,
    originFee,
    discount: originFee - fee,
    feeWithoutPromotions,
    totalDiscount: feeWithoutPromotions - fee,
    promotionId: isPledged ? null : (discount?.promotion.id ?? null),
    promotions: promotionsOf(discounts.filter((one) => !pledged.includes(one))),
    superGlobalCoupons: promotionsOf(pledged),
    defaultSuperGlobalCouponId: isPledged ? discount.promotion.id : null,
    ...(combined.length && { shopPromotions: combined }),
    sign: 2,
    payType: 1,
    totalNumber: total(lines, ({ quantity }) => quantity),
  };
}
