import type { AfterSaleRow } from 'app/domain/afterSale';
import { OrderStatus } from 'app/domain/order';
import { getOrderStatus } from 'app/domain/order/status';
import { refundStatusMap } from './texts';

/** Status codes of refund requests that the app checks. `refundStatusMap` has the texts of all codes. */
export const RefundStatus = { refunded: 7, withdrawn: -1, payoutRejected: -7 } as const;

const REJECTED_STATUSES: number[] = [
  OrderStatus.refundRejected,
  OrderStatus.returnRejected,
  OrderStatus.goodsRejected,
];

/**
 * Status text in the list of refund requests. Normally this is the status of the order line. If the line has moved on,
 * for example because of a newer request, the text comes from the request itself.
 */
export function getRefundStatusText({ afterSale: { status }, skuOrders: [line] }: AfterSaleRow) {
  if (status === RefundStatus.refunded || status === RefundStatus.withdrawn) return '交易完成';
  const isRejected = status < 0;
  const isLineStatusCurrent = line?.status < 0 && REJECTED_STATUSES.includes(line.status) === isRejected;
  return isLineStatusCurrent ? getOrderStatus({ shopOrder: line }) : refundStatusMap[status];
}

/** Amount that the buyer paid for the lines of the request, after the platform-wide discount. */
export const getRefundedLinesFee = ({ skuOrders, dispatchedGlobalDiscount }: AfterSaleRow) =>
  skuOrders.reduce((sum, { fee = 0 }) => sum + fee, 0) - (dispatchedGlobalDiscount ?? 0);
