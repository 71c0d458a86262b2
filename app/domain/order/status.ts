import { isTrue } from 'app/core/parse';
import { type OrderPayment, OrderStatus, type ShopOrderDetail } from 'app/domain/order';

/** Tabs of the order list. `value` is the status filter in the request. */
export const ORDER_TYPE = [
  { key: '0', name: '全部', value: '' },
  { key: '1', name: '待付款', value: OrderStatus.unpaid },
  { key: '2', name: '待发货', value: OrderStatus.paid },
  { key: '3', name: '待收货', value: OrderStatus.sent },
] as const;

export const statusTexts: Partial<Record<number, string>> = {
  [OrderStatus.received]: '已收货',
  [OrderStatus.reviewed]: '订单完成',
  [OrderStatus.cancelled]: '已取消',
  [OrderStatus.closed]: '已关闭',
  [OrderStatus.refundRequested]: '申请退款',
  [OrderStatus.refundAgreed]: '卖家同意退款',
  [OrderStatus.refundRejected]: '卖家拒绝退款',
  [OrderStatus.refunded]: '已退款',
  [OrderStatus.afterSaleRequested]: '申请售后',
  [OrderStatus.returnAgreed]: '卖家同意退货',
  [OrderStatus.returnRejected]: '卖家拒绝退货',
  [OrderStatus.returned]: '已退货',
  [OrderStatus.goodsAccepted]: '卖家确认收货',
  [OrderStatus.goodsRejected]: '卖家拒绝退货',
  [OrderStatus.expired]: '超时关闭',
};

/** Texts for orders that aren't completed. They apply only to `ShopOrder.type` 1 and 2. */
const openStatusTexts: Partial<Record<number, string>> = {
  [OrderStatus.unpaid]: '待支付',
  [OrderStatus.paid]: '待发货',
  [OrderStatus.sent]: '待收货',
};

/** An order, or an order line that is passed in the field `shopOrder`. */
type WithStatus = { shopOrder: { status: number; type?: number } } & Partial<
  Pick<ShopOrderDetail, 'isPresale' | 'isDepositPay' | 'isFinalPay' | 'payments'>
>;

/** A failed payment has a negative status. */
export const isPaid = (payment?: OrderPayment) => Number(payment?.status) > 0;

function getPresaleStatus({ isDepositPay, isFinalPay, payments = [] }: WithStatus) {
  if (isTrue(isDepositPay)) return '待支付定金';
  if (isTrue(isFinalPay)) return '支付尾款';
  const [deposit, finalPayment] = payments;
  if (isPaid(finalPayment)) return '待发货';
  return isPaid(deposit) ? '待支付尾款' : undefined;
}

/** Status text for the buyer; undefined if the status has none. */
export function getOrderStatus(order: WithStatus): string | undefined {
  const { status, type } = order.shopOrder;
  if (status === OrderStatus.unpaid && isTrue(order.isPresale)) return getPresaleStatus(order);
  return statusTexts[status] ?? (type === 1 || type === 2 ? openStatusTexts[status] : undefined);
}

/**
 * Sets the status after the user has changed it, until the order is reloaded. Removes all buttons, because only the
 * server knows which operations are allowed now.
 */
export const setOrderStatus = (order: ShopOrderDetail, status: number): ShopOrderDetail => ({
  ...order,
  shopOrder: { ...order.shopOrder, status },
  shopOrderOperations: [],
});
