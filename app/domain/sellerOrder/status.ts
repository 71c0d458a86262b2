import { isTrue } from 'app/core/parse';
import { OrderStatus } from 'app/domain/order';
import { isPaid, statusTexts } from 'app/domain/order/status';
import type { SellerOrder } from 'app/domain/sellerOrder';

const sellerStatusTexts: typeof statusTexts = {
  ...statusTexts,
  [OrderStatus.unpaid]: '待付款',
  [OrderStatus.paid]: '待发货',
  [OrderStatus.sent]: '待收货',
  [OrderStatus.deleted]: '已删除',
};

/** Status text in the seller's order list. Presales show the status of their deposit. */
export function getSellerStatusText({ shopOrder, payments = [], isFinalPay }: SellerOrder): string {
  const { status, depositFee } = shopOrder;
  if (status !== OrderStatus.unpaid || !depositFee) return sellerStatusTexts[status] ?? `维护${status ?? ''}`;
  if (!payments.some(isPaid)) return '待支付定金';
  return isTrue(isFinalPay) ? '待支付尾款' : '已支付定金';
}

/** Status text on the order screen, where received orders count as completed. */
export function getSellerDetailStatusText({ shopOrder: { status } }: SellerOrder): string | undefined {
  if (status === OrderStatus.deleted) return undefined;
  const isDone = status === OrderStatus.received || status === OrderStatus.reviewed;
  return isDone ? '已完成' : sellerStatusTexts[status];
}
