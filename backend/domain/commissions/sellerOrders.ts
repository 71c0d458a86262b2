/*
 * Builds what a seller sees of orders and refunds by extending the records made for buyers. The
 * base record comes from the order or after-sales module, and these functions add the buyer's
 * name, the referer and the figures looked up in a `ShopCommissions` object. The caller creates
 * that object once per shop and passes it in, so converting a long list doesn't repeat the
 * calculation. Sales records take a further step: they start from a finished seller order and
 * narrow it to the quantities that count as sales.
 */
import type { Id } from 'app/core/id';
import type { SellerOrder, SellerRefund, SellerRefundRow } from 'app/domain/sellerOrder';
import type { BackendState } from '../../state';
import { findPerson } from '../accounts/people';
import type { AfterSale } from '../afterSales/afterSale';
import { toAfterSaleDetail, toAfterSaleRow } from '../afterSales/afterSaleDetail';
import { findOrder, getPayments } from '../ledger';
import type { Order } from '../orders/order';
import { toOrderDetail } from '../orders/orderDetail';
import { type SoldLine, sumFees } from './periodSales';
import type { ShopCommissions } from './shopCommissions';

const PROMOTER = 9;

/**
 * An empty nickname also falls back to the username, which `??` would not do.
 */
const getBuyerName = ({ people }: BackendState, { buyerId }: Order) => {
  const { nickname, username } = findPerson(people, buyerId);
  return nickname || username;
};

/**
 * This reads the person's present flag, not one stored with the order. When an assignment ends and
 * the flag is cleared, older orders of that promoter also stop being marked as promoted.
 */
const isByPromoter = ({ people }: BackendState, { refererId }: Order) =>
  refererId !== undefined && findPerson(people, refererId).isRetailer;

/**
 * The result combines two facts: 1 is a promoter alone, 2 the brand page alone, 3 both, and
 * undefined neither.
 */
function getOrigin(state: BackendState, order: Order) {
  if (isByPromoter(state, order)) return order.isFromBrandPage ? 3 : 1;
  return order.isFromBrandPage ? 2 : undefined;
}

/**
 * Unconfirmed payments are left out. The list can therefore be empty, and then `payment` in the
 * seller's order is undefined.
 */
const toPayments = ({ ledger }: BackendState, { id: orderId }: Order) =>
  getPayments(ledger, orderId)
    .filter(({ confirmedAt }) => confirmedAt)
    .map(({ id, stage, channel, paidAt }) => ({ status: 1, stage, channel, paidAt, paySerialNo: `YC${id}` }));

const toRemarks = ({ ledger, people }: BackendState, order: Order) =>
  ledger.remarks
    .filter(({ orderId }) => orderId === order.id)
    .sort((one, other) => other.createdAt - one.createdAt)
    .map(({ personId, createdAt: at, text }) => ({
      createdByName: findPerson(people, personId).nickname,
      createdAt: at,
      remark: text,
    }));

/** Converts an order to the seller's view, which also contains the buyer's name, commissions and remarks. */
export function toSellerOrder(state: BackendState, order: Order, commissions: ShopCommissions): SellerOrder {
  const record = toOrderDetail(state, order);
  const payments = toPayments(state, order);
  return {
    ...record,
    shopOrder: {
      ...record.shopOrder,
      buyerName: getBuyerName(state, order),
      channel: order.channel,
      origin: getOrigin(state, order),
      refererType: isByPromoter(state, order) ? PROMOTER : undefined,
      dispatchedGlobalDiscount: record.dispatchedGlobalDiscount,
    },
    payments,
    payment: payments.at(-1),
    quorvelSkuOrderAndOperationReforms: record.quorvelSkuOrderAndOperationReforms.map((group) => ({
      ...group,
      skuOrderAndOperations: group.skuOrderAndOperations.map((entry) => ({
        ...entry,
        skuOrder: {
          ...entry.skuOrder,
          // The shop's earnings exist only after the payment. Until then, show what the buyer has to pay.
          paymentFee: entry.skuOrder.paidFee,
          ...commissions.getLinePayment(entry.skuOrder.id),
        },
        quorvelSkuCommissionInfo: commissions.getLineCommissions(entry.skuOrder.id),
      })),
    })),
    orderRemarks: toRemarks(state, order),
  };
}

/**
 * Converts an order for the list behind a month's sales. It shows only the quantities and prices that count as sales.
 */
export function toSalesRecord(record: SellerOrder, sold: SoldLine[]): SellerOrder {
  // A line can match several sold entries or none. The `flatMap` below turns two entries into two
  // rows with their own quantity and fee, and drops a line without entries, while its group stays
  // even if it becomes empty.
  const countedOf = (lineId: Id) => sold.filter(({ line }) => line.id === lineId);
  return {
    ...record,
    shopOrder: { ...record.shopOrder, fee: sumFees(sold), dispatchedGlobalDiscount: 0 },
    dispatchedGlobalDiscount: 0,
    quorvelSkuOrderAndOperationReforms: record.quorvelSkuOrderAndOperationReforms.map((group) => ({
      ...group,
      skuOrderAndOperations: group.skuOrderAndOperations.flatMap((entry) =>
        countedOf(entry.skuOrder.id).map(({ quantity, fee }) => ({
          ...entry,
          skuOrder: { ...entry.skuOrder, quantity, paidFee: fee },
        })),
      ),
    })),
  };
}

export function toSellerRefundRow(
  state: BackendState,
  request: AfterSale,
  commissions: ShopCommissions,
): SellerRefundRow {
  const order = findOrder(state.ledger, request.orderId);
  const row = toAfterSaleRow(state, request);
  // The map has entries only for lines named in the request, hence the fallback to an empty list
  // below.
  const taken = commissions.getRefundedCommissions(request);
  return {
    ...row,
    afterSale: {
      ...row.afterSale,
      buyerName: getBuyerName(state, order),
      refererType: isByPromoter(state, order) ? PROMOTER : undefined,
    },
    skuOrders: row.skuOrders.map((line) => ({
      ...line,
      ...commissions.getLinePayment(line.id),
      quorvelSkuRefundCommissionInfo: taken.get(line.id) ?? [],
    })),
  };
}

export function toSellerRefund(
  state: BackendState,
  request: AfterSale,
  commissions: ShopCommissions,
): SellerRefund {
  // Type 0 marks commissions that the shop earns itself. Those it pays to others are left out, so
  // the sum is what the shop loses through this refund.
  const refundRebate = [...commissions.getRefundedCommissions(request).values()]
    .flat()
    .filter(({ commissionType }) => commissionType === 0)
    .reduce((sum, { commission }) => sum + commission, 0);
  // This status is used only if the refund takes away some commission. A sum of 0 gives 4, whether
  // or not the money was refunded.
  const settled = request.times.refundedAt ? 3 : 1;
  return {
    ...toAfterSaleDetail(state, request),
    refundRebateInfo: { refundRebate, refundRebateSettleStatus: refundRebate ? settled : 4 },
  };
}
