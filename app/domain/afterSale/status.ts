import type { AfterSaleRow } from 'app/domain/afterSale';
import { OrderStatus } from 'app/domain/order';
import { getOrderStatus } from 'app/domain/order/status';
import { refundStatusMap } from './texts';

/** How far a request has come, by the server's codes. */
export const RefundStatus = { refunded: 7, withdrawn: -1, payoutRefused: -7 } as const;

const REJECTED_STATUSES: number[] = [
  OrderStatus.refundRefused,
  OrderStatus.returnRefused,
  OrderStatus.goodsRefused,
];

/**
 * What a request's row says. Its line tells it in the order's words, until something else became of the line: then the
 * request speaks for itself.
 */
export function getRefundStatusText({ afterSale: { status }, skuOrders: [line] }: AfterSaleRow) {
  if (status === RefundStatus.refunded || status === RefundStatus.withdrawn) return '交易完成';
  const isRejected = status < 0;
  const isLineStatusCurrent = line?.status < 0 && REJECTED_STATUSES.includes(line.status) === isRejected;
  return isLineStatusCurrent ? getOrderStatus({ shopOrder: line }) : refundStatusMap[status];
}

/** What the lines of a request cost their buyer. */
export const getRefundedLinesFee = ({ skuOrders, dispatchedGlobalDiscount }: AfterSaleRow) =>
  skuOrders.reduce((sum, { fee = 0 }) => sum + fee, 0) - (dispatchedGlobalDiscount ?? 0);
