import { isTrue } from 'app/core/parse';
import { type OrderPayment, OrderStatus, type ShopOrderDetail } from 'app/domain/order';

/** The tabs of the order list: `value` is what the server is asked for. */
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
  [OrderStatus.refundAsked]: '申请退款',
  [OrderStatus.refundAgreed]: '卖家同意退款',
  [OrderStatus.refundRefused]: '卖家拒绝退款',
  [OrderStatus.refunded]: '已退款',
  [OrderStatus.afterSaleAsked]: '申请售后',
  [OrderStatus.returnAgreed]: '卖家同意退货',
  [OrderStatus.returnRefused]: '卖家拒绝退货',
  [OrderStatus.returned]: '已退货',
  [OrderStatus.goodsAccepted]: '卖家确认收货',
  [OrderStatus.goodsRefused]: '卖家拒绝退货',
  [OrderStatus.expired]: '超时关闭',
};

/** Of an order on its way to the buyer; only shops of a known kind have one. */
const openStatusTexts: Partial<Record<number, string>> = {
  [OrderStatus.unpaid]: '待支付',
  [OrderStatus.paid]: '待发货',
  [OrderStatus.sent]: '待收货',
};

/** An order, or one of its lines in its place. */
type WithStatus = { shopOrder: { status: number; type?: number } } & Partial<
  Pick<ShopOrderDetail, 'isPresale' | 'isDepositPay' | 'isFinalPay' | 'payments'>
>;

/** A payment that failed has a status below 0. */
export const isPaid = (payment?: OrderPayment) => Number(payment?.status) > 0;

function getPresaleStatus({ isDepositPay, isFinalPay, payments = [] }: WithStatus) {
  if (isTrue(isDepositPay)) return '待支付定金';
  if (isTrue(isFinalPay)) return '支付尾款';
  const [deposit, finalPayment] = payments;
  if (isPaid(finalPayment)) return '待发货';
  return isPaid(deposit) ? '待支付尾款' : undefined;
}

/** What the status of an order says to its buyer. */
export function getOrderStatus(order: WithStatus): string | undefined {
  const { status, type } = order.shopOrder;
  if (status === OrderStatus.unpaid && isTrue(order.isPresale)) return getPresaleStatus(order);
  return statusTexts[status] ?? (type === 1 || type === 2 ? openStatusTexts[status] : undefined);
}

/** An order as it is known to stand, before the mall has told what can be done with it now. */
export const setOrderStatus = (order: ShopOrderDetail, status: number): ShopOrderDetail => ({
  ...order,
  shopOrder: { ...order.shopOrder, status },
  shopOrderOperations: [],
});
