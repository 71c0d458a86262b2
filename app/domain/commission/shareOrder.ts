import { type Id, sameId } from 'app/core/id';
import type { ShareOrder, ShareSkuOrder } from 'app/domain/commission';

/**
 * The list that shows the order. `relationOrder`: the user's own sales, `retailerOrder`: sales of the shop's promoters,
 * `payCommissionOrder`: orders for which the shop pays commission to promoters.
 */
export type CommissionList = 'relationOrder' | 'retailerOrder' | 'payCommissionOrder';

const PROMOTER = 9;

function getEarner(list: CommissionList, { refererType, userIsRetailer }: ShareOrder) {
  if (list === 'relationOrder') return refererType === PROMOTER ? 'referer' : 'shop';
  return userIsRetailer ? 'retailer' : 'shop';
}

/** The commission that the user earns from the order in this list, or loses with the refund. */
export function getEarnings(list: CommissionList, order: ShareOrder) {
  const earner = getEarner(list, order);
  return { commission: order[`${earner}Commission`], status: order[`${earner}CommissionStatus`] };
}

export const getShareOrderLines = (
  { skuOrders, shareSkuOrder }: ShareOrder,
  isRefund: boolean,
): ShareSkuOrder[] => [(isRefund ? shareSkuOrder : skuOrders) ?? []].flat();

/** Unique key of an order or refund in a paged list. The ID isn't enough, because an order can have several refunds. */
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

/** Whether the user bought the goods, or the referrer bought them through their own link. */
export const isSelfPurchase = ({ buyerId, refererId }: ShareOrder, viewerId: Id) =>
  sameId(buyerId, viewerId) || sameId(buyerId, refererId);
