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

/** An order of a partner shop goes on only where that shop is; tells so and answers whether this is elsewhere. */
export function isForPartnerShop({ shopOrder }: ShopOrderDetail): boolean {
  const isInOtherShop = Number(shopOrder.orderType) === 2 && !isO2OShopId(getShopId());
  if (isInOtherShop) Toast.info('此O2O订单请前往小程序渠道操作');
  return isInOtherShop;
}

/** Leads to where an order or a presale's deposit is paid, or with `PreSaleFinalPay` to where its rest is. */
export async function payOrder(
  { navigate }: Navigation,
  order: ShopOrderDetail,
  route: 'Cashier' | 'PreSaleFinalPay',
) {
  if (route === 'Cashier') {
    const isLatest = trackLatestRun('pay order');
    // The shop may have changed the price since the order was loaded.
    const current = await withTimeout(TIMEOUT_MS, () => getOrderDetail(order.shopOrder.id)).catch(
      () => order,
    );
    // The buyer may have tapped another order's button since, or opened a dialog.
    if (!isLatest() || hasOpenLayer()) return undefined;
    return navigate('Cashier', getFirstPayment(current));
  }
  const payment = getFinalPayment(order);
  if ((order.dispatchedGlobalDiscount ?? 0) > 0) return navigate('Cashier', payment);
  const { orderType, fee } = payment;
  const quorvelSubmittedSkus = getOrderLines(order).map(({ skuOrder }) => ({ id: skuOrder.id }));
  return navigate('PreSaleFinalPay', { quorvelSubmittedSkus, orderType, orderId: order.shopOrder.id, fee });
}
