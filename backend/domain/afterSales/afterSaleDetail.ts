/*
 * Turns a stored after-sale request into the two shapes that the app reads: a row for lists and a
 * full record for one request. Both look up the order by `orderId` first, then share `toAfterSale`
 * and `toSkuOrders`, so status, operations and lines agree between them.
 */
import type { AfterSaleRecord, AfterSaleRow, AfterSale as Shown } from 'app/domain/afterSale';
import type { BackendState } from '../../state';
import { findOrder } from '../ledger';
import type { Order } from '../orders/order';
import { toShopOrder, toSkuOrder } from '../orders/orderDetail';
import { getAfterSaleOperations, getOrderSource } from '../orders/permissions';
import type { AfterSale } from './afterSale';
import { getAfterSaleStatus } from './afterSaleStage';

/**
 * The status is derived from the recorded times on each call: without any, it is 3 for type 3 and
 * 1 otherwise. Pieces are summed over all lines, so { 11: 2, 12: 1 } gives 3, but only type 3
 * reports them.
 */
function toAfterSale(order: Order, request: AfterSale): Shown {
  const { id, type, isWholeOrder: isWhole, fee, reason, requestedAt: at, quantities } = request;
  const quantity = Object.values(quantities).reduce((sum, count) => sum + count, 0);
  return {
    id,
    type,
    source: getOrderSource(order),
    orderType: isWhole ? 1 : 2,
    status: getAfterSaleStatus(request),
    fee,
    reasonType: reason,
    createdAt: at,
    extra: type === 3 ? { quantity } : {},
  };
}

/** The order lines that the request is about, with their services and gifts. */
const toSkuOrders = (state: BackendState, order: Order, { quantities }: AfterSale) =>
  order.lines
    .filter(({ id, parentLineId }) => (parentLineId ?? id) in quantities)
    .map((line) => toSkuOrder(state, order, line));

/**
 * The discount counts only lines whose own id was requested. Services and gifts appear in
 * `skuOrders` through their parent, but add nothing to the sum.
 */
export function toAfterSaleRow(state: BackendState, request: AfterSale): AfterSaleRow {
  const order = findOrder(state.ledger, request.orderId);
  return {
    afterSale: toAfterSale(order, request),
    operations: getAfterSaleOperations(order, request),
    skuOrders: toSkuOrders(state, order, request),
    dispatchedGlobalDiscount: order.lines
      .filter(({ id }) => id in request.quantities)
      .reduce((sum, { cuts }) => sum + cuts.platform, 0),
  };
}

/**
 * Without images, `imagesJson` stays undefined instead of becoming "[]".
 */
export function toAfterSaleDetail(state: BackendState, request: AfterSale): AfterSaleRecord {
  const order = findOrder(state.ledger, request.orderId);
  const { note, rejectionReason, images, times } = request;
  return {
    afterSale: toAfterSale(order, request),
    afterSaleDetail: {
      buyerNote: note,
      sellerNote: rejectionReason,
      imagesJson: images.length ? JSON.stringify(images) : undefined,
    },
    afterSaleTimeRecord: times,
    skuOrderList: toSkuOrders(state, order, request),
    shopOrder: toShopOrder(state, order),
    operations: getAfterSaleOperations(order, request),
  };
}
