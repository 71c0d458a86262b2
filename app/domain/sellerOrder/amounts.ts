/*
 * Builds the labelled amount rows that a seller sees for an order. One function explains how the
 * price came about; the other passes on the rows of `getOrderTotals`, but only for presales and
 * paid orders.
 */
import { isTrue } from 'app/core/parse';
import { type AmountRow, getOrderTotals } from 'app/domain/order/amounts';
import { getOrderLines } from 'app/domain/order/lines';
import { isPaid } from 'app/domain/order/status';
import type { SellerOrder } from 'app/domain/sellerOrder';

/** Rows that explain the price of an order to the seller. */
export function getSellerAmounts(order: SellerOrder): AmountRow[] {
  const { shopOrder, totalDiscountOfSkuOrders, dispatchedGlobalDiscount } = order;
  const discounts = [
    { name: '商品优惠：', fee: totalDiscountOfSkuOrders ?? 0 },
    { name: '订单优惠：', fee: shopOrder.discount ?? 0 },
    { name: '店铺优惠：', fee: dispatchedGlobalDiscount ?? 0 },
  ];
  // Discounts of 0 drop out, while the total and the points row stay even at 0. A `diffFee` of
  // -500 is shown as 500.
  return [
    {
      name: '商品总额：',
      fee: getOrderLines(order).reduce((sum, { skuOrder }) => sum + skuOrder.originFee, 0),
    },
    ...discounts.filter(({ fee }) => fee !== 0),
    { name: '积分抵扣：', fee: shopOrder.integral ?? 0 },
    ...(shopOrder.diffFee ? [{ name: '改价优惠：', fee: Math.abs(shopOrder.diffFee) }] : []),
  ];
}

/** The amounts paid. Empty for ordinary orders that aren't paid yet. */
export const getSellerTotals = (order: SellerOrder): AmountRow[] =>
  isTrue(order.isPresale) || isPaid(order.payment) ? getOrderTotals(order) : [];
