import type { AfterSaleRow } from 'app/domain/afterSale';
import { RefundStatus } from 'app/domain/afterSale/status';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import type { SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';
import { getSellerLineOperations, getSellerRefundOperations } from 'app/domain/sellerOrder/operations';
import { getBuyerOperations } from './buyerOperations';
import { getOrderLines } from './lines';

/** Emphasis of a status: `todo` if the user has to act, `over` if nothing more will happen, otherwise `open`. */
export type StatusTone = 'todo' | 'open' | 'over';

const getTone = (isTodo: boolean, isOver: boolean): StatusTone => {
  if (isTodo) return 'todo';
  return isOver ? 'over' : 'open';
};

const finalOrderStatuses: number[] = [
  OrderStatus.received,
  OrderStatus.reviewed,
  OrderStatus.cancelled,
  OrderStatus.closed,
  OrderStatus.refunded,
  OrderStatus.expired,
  OrderStatus.deleted,
];
const isOrderOver = (status: number) => finalOrderStatuses.includes(status);

const isRequestOver = (status: number) =>
  status === RefundStatus.refunded || status === RefundStatus.withdrawn;

/** Emphasis of an order's status for the buyer, who has to pay, and to confirm the receipt of the goods. */
export const getOrderTone = (order: ShopOrderDetail) =>
  getTone(
    getBuyerOperations(order).some(({ value }) => value === 'pay' || value === 'confirm'),
    isOrderOver(order.shopOrder.status),
  );

/** Emphasis of a refund request's status for the buyer, who can only wait for the decision. */
export const getRequestTone = ({ afterSale }: AfterSaleRow) =>
  getTone(false, isRequestOver(afterSale.status));

/** Emphasis of an order's status for the seller, who has to ship paid orders. */
export const getSellerOrderTone = (order: SellerOrder) =>
  getTone(
    getOrderLines(order).some((line) => getSellerLineOperations(line).some(({ name }) => name === 'ship')),
    isOrderOver(order.shopOrder.status),
  );

/** Emphasis of a refund request's status for the seller, who has to decide on it and pay the refund. */
export const getSellerRequestTone = ({ afterSale, operations }: SellerRefundRow) =>
  getTone(
    getSellerRefundOperations(operations).some(({ name }) => name !== 'applyCancel'),
    isRequestOver(afterSale.status),
  );
