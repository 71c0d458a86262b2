import { hasOpenLayer } from 'app/components/overlay/layers';
import { Toast } from 'app/components/overlay/Toast';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { Navigation } from 'app/core/navigation/navigation';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { withTimeout } from 'app/core/withTimeout';
import type { ShopOrderDetail } from 'app/domain/order';
import { getOrderLines } from 'app/domain/order/lines';
import { getFinalPayment, getFirstPayment } from 'app/domain/order/payment';
import { getOrderDetail } from 'app/services/order';

const TIMEOUT_MS = 3000;

/**
 * Shows a message if the order belongs to a partner shop and the user is outside of it, because it can't be paid there.
 * Returns whether that is the case.
 */
export function warnIfForPartnerShop({ shopOrder }: ShopOrderDetail): boolean {
  const isInOtherShop = Number(shopOrder.orderType) === 2 && !isO2OShopId(getShopId());
  if (isInOtherShop) Toast.info('此O2O订单请前往小程序渠道操作');
  return isInOtherShop;
}

/**
 * Opens the cashier for an order or the deposit of a presale. With the route `PreSaleFinalPay`, opens the final payment
 * of a presale.
 */
export async function payOrder(
  { navigate }: Navigation,
  order: ShopOrderDetail,
  route: 'Cashier' | 'PreSaleFinalPay',
) {
  if (route === 'Cashier') {
    const isLatest = trackLatestRun('pay order');
    // Load the order again, because the shop may have changed the price. If that fails, use the price that is on the
    // screen.
    const current = await withTimeout(TIMEOUT_MS, () => getOrderDetail(order.shopOrder.id)).catch(
      () => order,
    );
    // Don't open the cashier if the buyer has pressed another order's button or opened a dialog in the meantime.
    if (!isLatest() || hasOpenLayer()) return undefined;
    return navigate('Cashier', getFirstPayment(current));
  }
  const payment = getFinalPayment(order);
  if ((order.dispatchedGlobalDiscount ?? 0) > 0) return navigate('Cashier', payment);
  const { orderType, fee } = payment;
  const quorvelSubmittedSkus = getOrderLines(order).map(({ skuOrder }) => ({ id: skuOrder.id }));
  return navigate('PreSaleFinalPay', { quorvelSubmittedSkus, orderType, orderId: order.shopOrder.id, fee });
}
