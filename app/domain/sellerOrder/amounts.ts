import { isTrue } from 'app/core/parse';
import { type AmountRow, getOrderTotals } from 'app/domain/order/amounts';
import { getOrderLines } from 'app/domain/order/lines';
import { isPaid } from 'app/domain/order/status';
import type { SellerOrder } from 'app/domain/sellerOrder';

/** How the price of an order is made up, as its shop is told. */
export function getSellerAmounts(order: SellerOrder): AmountRow[] {
  const { shopOrder, totalDiscountOfSkuOrders, dispatchedGlobalDiscount } = order;
  const cuts = [
    { name: '商品优惠：', fee: totalDiscountOfSkuOrders ?? 0 },
    { name: '订单优惠：', fee: shopOrder.discount ?? 0 },
    { name: '店铺优惠：', fee: dispatchedGlobalDiscount ?? 0 },
  ];
  return [
    {
      name: '商品总额：',
      fee: getOrderLines(order).reduce((sum, { skuOrder }) => sum + skuOrder.originFee, 0),
    },
    ...cuts.filter(({ fee }) => fee !== 0),
    { name: '积分抵扣：', fee: shopOrder.integral ?? 0 },
    ...(shopOrder.diffFee ? [{ name: '改价优惠：', fee: Math.abs(shopOrder.diffFee) }] : []),
  ];
}

/** Nothing while an ordinary order isn't paid. */
export const getSellerTotals = (order: SellerOrder): AmountRow[] =>
  isTrue(order.isPresale) || isPaid(order.payment) ? getOrderTotals(order) : [];
