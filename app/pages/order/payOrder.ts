import { Toast } from 'app/components/kit/Toast';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { Navigation } from 'app/core/navigation/navigation';
import { isTrue } from 'app/core/parse';
import type { ShopOrderDetail } from 'app/records/order';
import { linesOf } from 'app/records/order/lines';
import { feeToPay, getFinnaleFee } from 'app/records/order/presale';

/** An order of a partner shop goes on only where that shop is; tells so and answers whether this is elsewhere. */
export function isForPartnerShop({ shopOrder }: ShopOrderDetail): boolean {
  const isElsewhere = Number(shopOrder.orderType) === 2 && !isO2OShopId(getShopId());
  if (isElsewhere) Toast.info('此O2O订单请前往小程序渠道操作');
  return isElsewhere;
}

/** Leads to where an order or a presale's deposit is paid, or with `PreSaleFinalPay` to where its rest is. */
export function payOrder(
  { navigate }: Navigation,
  order: ShopOrderDetail,
  route: 'Cashier' | 'PreSaleFinalPay',
) {
  const { id, type: orderType, depositFee } = order.shopOrder;
  const orderIds = [id];
  if (route === 'Cashier') {
    const amount = isTrue(order.isPresale) ? { fee: depositFee, stage: 1 } : { fee: feeToPay(order) };
    return navigate('Cashier', { orderIds, orderType, promotionId: order.globalPromotionId, ...amount });
  }
  const fee = getFinnaleFee(order);
  if ((order.dispatchedGlobalDiscount ?? 0) > 0)
    return navigate('Cashier', { orderIds, orderType, fee, stage: 2 });
  const quorvelSubmittedSkus = linesOf(order).map(({ skuOrder }) => ({ id: skuOrder.id }));
  return navigate('PreSaleFinalPay', { quorvelSubmittedSkus, orderType, orderId: id, fee });
}
