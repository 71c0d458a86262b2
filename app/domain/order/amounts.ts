/*
 * Turns an order into labeled amounts in fen: one list explains the price, the other says what is
 * paid or still due. The goods amount is summed from the order lines, while the totals come from
 * `getFeeToPay` and `getFinnaleFee`, so neither list is calculated from the other.
 */
import type { Fen } from 'app/core/format/money';
import { isTrue } from 'app/core/parse';
import type { ShopOrderDetail } from 'app/domain/order';
import { getOrderLines } from './lines';
import { getFeeToPay, getFinnaleFee } from './presale';

export interface AmountRow {
  name: string;
  fee: Fen;
}

/** Rows that explain the price of an order: goods, shipping and discounts. */
export function getOrderAmounts(order: ShopOrderDetail): AmountRow[] {
  const { shopOrder, totalDiscountOfSkuOrders, dispatchedGlobalDiscount } = order;
  const { shipFee, discount, integral, diffFee, extra } = shopOrder;
  const goods = getOrderLines(order).reduce((sum, { skuOrder }) => sum + (skuOrder.originFee ?? 0), 0);
  const discounts = [
    { name: '商品优惠', fee: totalDiscountOfSkuOrders ?? 0 },
    { name: '订单优惠', fee: discount ?? 0 },
    { name: '平台优惠', fee: dispatchedGlobalDiscount ?? 0 },
  ];
  // Goods and shipping keep their rows at 0, but discounts of 0 are dropped. Points also show 0,
  // except for pledges. A `diffFee` of -500 appears as 500.
  return [
    { name: '商品总额', fee: goods },
    { name: '运费金额', fee: shipFee ?? 0 },
    ...discounts.filter(({ fee }) => fee !== 0),
    ...(extra?.itemType === '8' ? [] : [{ name: '积分抵扣', fee: integral ?? 0 }]),
    ...(diffFee ? [{ name: '改价总优惠', fee: Math.abs(diffFee) }] : []),
  ];
}

/** The amount paid or due. For presales, one row each for the deposit and the final payment. */
export function getOrderTotals(order: ShopOrderDetail): AmountRow[] {
  const { isPresale, payment, payments, shopOrder } = order;
  if (!isTrue(isPresale))
    return [{ name: payment?.status === 1 ? '实付金额' : '应付金额', fee: getFeeToPay(order) }];
  if (!payments || payments.length > 2) return [];
  const isPaid = (stage: number) => {
    // A single payment counts as the deposit even without a `stage`. With two payments, only
    // `stage` tells them apart, not their position.
    const found =
      payments.length === 1 && stage === 1 ? payments[0] : payments.find((one) => one.stage === stage);
    return found?.status === 1;
  };
  return [
    { name: isPaid(1) ? '已付定金' : '未付定金', fee: shopOrder.depositFee },
    { name: isPaid(2) ? '已付尾款' : '未付尾款', fee: getFinnaleFee(order) },
  ];
}
