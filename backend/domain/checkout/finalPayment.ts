import { getOrderAmounts, getPaidFee } from '../orders/amounts';
import type { Order } from '../orders/order';
import { completeFreeOrder, getAmountDue } from '../payments/pay';
import { isCovered } from '../promotions/promotion';
import { type Discount, getOfferDiscount, sortByReduction } from './discount';
import { chooseSelectedOnly } from './priceCheckout';
import type { PurchaseContext } from './purchaseContext';
import { splitAmount } from './splitAmount';

/**
 * The platform-wide promotions for the final payment of a presale, best first. Their minimum price applies to the final
 * payment alone, without the deposit.
 */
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

/** Applies a promotion to the final payment, instead of the one that was selected before. Null selects none. */
export function setFinalPaymentDiscount(context: PurchaseContext, order: Order, promotionId: number | null) {
  getAmountDue(context.state, order);
  const discount = chooseSelectedOnly(getFinalPaymentDiscounts(context, order), promotionId);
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
