import { getOrderAmounts, getPaidFee } from '../orders/amounts';
import type { Order } from '../orders/order';
import { completeFreeOrder, getAmountDue } from '../payments/pay';
import { isCovered } from '../promotions/promotion';
import { type Discount, getOfferDiscount, sortByReduction } from './discount';
import { chosenOnly } from './priceCheckout';
import type { PurchaseContext } from './purchaseContext';
import { splitAmount } from './splitAmount';

/** The platform's promotions for the rest of a presale, measured by what is still to pay without them. */
export function getFinalPaymentDiscounts(context: PurchaseContext, order: Order): Discount[] {
  const { state } = context;
  const { paidFee, platform, depositFee } = getOrderAmounts(order);
  const rest = paidFee + platform - depositFee;
  const isForAll = (offer: Parameters<typeof isCovered>[0]) =>
    order.lines.every(({ skuId, parentLineId }) => parentLineId || isCovered(offer, Math.floor(skuId / 100)));
  return sortByReduction(
    state.platformOffers.filter(isForAll).flatMap((offer) => getOfferDiscount(context, offer, rest)),
  );
}

/** Agrees on the promotion of the final payment; choosing again takes the place of the earlier choice. */
export function setFinalPaymentDiscount(context: PurchaseContext, order: Order, promotionId: number | null) {
  getAmountDue(context.state, order);
  const discount = chosenOnly(getFinalPaymentDiscounts(context, order), promotionId);
  const goods = order.lines.filter(({ parentLineId }) => !parentLineId);
  for (const line of goods) line.cuts = { ...line.cuts, platform: 0 };
  const parts = splitAmount(
    discount?.cut ?? 0,
    goods.map((line) => getPaidFee(line) - (line.deposit ?? 0)),
  );
  for (const [index, line] of goods.entries()) line.cuts.platform = parts[index];
  order.platformPromotionId = discount?.promotion.id;
  completeFreeOrder(context.state, order);
}
