/*
 * Builds what the app shows of an after-sale request: a short row for lists and a full record for
 * a single one. Both find the order by the id in the request, which throws a 404 when there is
 * none, and share the same helpers for the request, its operations and its lines. They differ in
 * what they add: the row a sum of platform cuts, the record notes, times and the shop order.
 */
import type { AfterSaleRecord, AfterSaleRow, AfterSale as Shown } from 'app/records/afterSale';
import type { MallState } from '../../state';
import type { AfterSale } from './afterSale';
import { orderById } from './book';
import type { Order } from './order';
import { shopOrderOf, skuOrderOf } from './orderRecord';
import { requestStatus } from './request';
import { requestOperationsOf, sourceOfOrder } from './rights';

function requestOf(order: Order, request: AfterSale): Shown {
  const { id, type, isWholeOrder: isWhole, fee, reason, at, pieces } = request;
  // The pieces map line ids to counts, so { 11: 2, 12: 1 } makes 3, and an empty map 0.
  const quantity = Object.values(pieces).reduce((sum, count) => sum + count, 0);
  return {
    id,
    type,
    source: sourceOfOrder(order),
    orderType: isWhole ? 1 : 2,
    status: requestStatus(request),
    fee,
    reasonType: reason,
    createdAt: at,
    extra: type === 3 ? { quantity } : {},
  };
}

/** The lines that a request is about, with what belongs to them. */
const linesOf = (state: MallState, order: Order, { pieces }: AfterSale) =>
  order.lines
    .filter(({ id, belongsTo }) => (belongsTo ?? id) in pieces)
    .map((line) => skuOrderOf(state, order, line));

export function afterSaleRowOf(state: MallState, request: AfterSale): AfterSaleRow {
  const order = orderById(state.book, request.orderId);
  return {
    afterSale: requestOf(order, request),
    operations: requestOperationsOf(order, request),
    skuOrders: linesOf(state, order, request),
    dispatchedGlobalDiscount: order.lines
      .filter(({ id }) => id in request.pieces)
      .reduce((sum, { cuts }) => sum + cuts.platform, 0),
  };
}

export function afterSaleRecordOf(state: MallState, request: AfterSale): AfterSaleRecord {
  const order = orderById(state.book, request.orderId);
  const { note, refusal, pictures, times } = request;
  return {
    afterSale: requestOf(order, request),
    afterSaleDetail: {
      buyerNote: note,
      sellerNote: refusal,
      imagesJson: pictures.length ? JSON.stringify(pictures) : undefined,
    },
    afterSaleTimeRecord: times,
    skuOrderList: linesOf(state, order, request),
    shopOrder: shopOrderOf(state, order),
    operations: requestOperationsOf(order, request),
  };
}
