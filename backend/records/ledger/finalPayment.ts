import { isCovered } from '../promotion';
import { amountsOf, paidFeeOf } from './amounts';
import type { Buying } from './buying';
import { bestFirst, type Discount, discountOf } from './discount';
import type { Order } from './order';
import { dueOf, settleFree } from './pay';
import { exactly } from './price';
import { split } from './split';

/** The platform's promotions for the rest of a presale, measured by what is still to pay without them. */
export function finalDiscounts(buying: Buying, order: Order): Discount[] {
  const { state } = buying;
  const { paidFee, platform, depositFee } = amountsOf(order);
  const rest = paidFee + platform - depositFee;
  const isForAll = (offer: Parameters<typeof isCovered>[0]) =>
    order.lines.every(({ skuId, belongsTo }) => belongsTo || isCovered(offer, Math.floor(skuId / 100)));
  return bestFirst(state.platformOffers.filter(isForAll).flatMap((offer) => discountOf(buying, offer, rest)));
}

/** Agrees on the promotion of the final payment; choosing again takes the place of the earlier choice. */
export function agreeOnFinalPayment(buying: Buying, order: Order, promotionId: number | null) {
  dueOf(buying.state, order);
  const discount = exactly(finalDiscounts(buying, order), promotionId);
  const goods = order.lines.filter(({ belongsTo }) => !belongsTo);
  for (const line of goods) line.cuts = { ...line.cuts, platform: 0 };
  const parts = split(
    discount?.cut ?? 0,
    goods.map((line) => paidFeeOf(line) - (line.deposit ?? 0)),
  );
  for (const [index, line] of goods.entries()) line.cuts.platform = parts[index];
  order.platformPromotionId = discount?.promotion.id;
  settleFree(buying.state, order);
}
