import { type Id, sameId } from 'app/core/id';
import type { ShareOrder, ShareSkuOrder } from 'app/domain/commission';

/**
 * Which list shows the order: the viewer's own sales, those of the promoters of their shop, or those on which the shop
 * pays its promoters.
 */
export type CommissionList = 'relationOrder' | 'retailerOrder' | 'payCommissionOrder';

const PROMOTER = 9;

function getEarner(list: CommissionList, { refererType, userIsRetailer }: ShareOrder) {
  if (list === 'relationOrder') return refererType === PROMOTER ? 'referer' : 'shop';
  return userIsRetailer ? 'retailer' : 'shop';
}

/** What the list's viewer earns from the order, or loses by the refund. */
export function getEarnings(list: CommissionList, order: ShareOrder) {
  const earner = getEarner(list, order);
  return { commission: order[`${earner}Commission`], status: order[`${earner}CommissionStatus`] };
}

export const getShareOrderLines = (
  { skuOrders, shareSkuOrder }: ShareOrder,
  isRefund: boolean,
): ShareSkuOrder[] => [(isRefund ? shareSkuOrder : skuOrders) ?? []].flat();

/** What an order or refund is known by, on whichever page of a list it comes. */
export const getShareOrderKey = (order: ShareOrder) =>
  [
    order.id,
    order.refundAt,
    ...getShareOrderLines(order, !order.skuOrders).map(({ skuOrderId }) => skuOrderId),
  ].join(' ');

export const countPieces = (lines: readonly ShareSkuOrder[]) =>
  lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

export const sumFees = (lines: readonly ShareSkuOrder[]) =>
  lines.reduce((sum, { fee }) => sum + (fee ?? 0), 0);

/** The viewer bought it, or whoever shared it did. */
export const isSelfPurchase = ({ buyerId, refererId }: ShareOrder, viewerId: Id) =>
  sameId(buyerId, viewerId) || sameId(buyerId, refererId);
