/*
 * Turns orders and after-sale requests into the records that a seller sees. The general records
 * come from orderRecordOf, afterSaleRowOf and afterSaleRecordOf; the functions here copy them and
 * lay the buyer's name, the promoter and the amounts of the shop's ledger over them. The caller
 * hands in the ledger, so one can serve a whole list. salesRecordOf works on a finished seller's
 * order and narrows it to the lines that soldLinesIn counted.
 */
import type { Id } from 'app/core/id';
import type { SellerOrder, SellerRefund, SoldRequestRow } from 'app/records/sale';
import type { MallState } from '../../state';
import { personById } from '../people';
import type { AfterSale } from './afterSale';
import { afterSaleRecordOf, afterSaleRowOf } from './afterSaleRecord';
import { orderById, paymentsOf } from './book';
import type { Order } from './order';
import { orderRecordOf } from './orderRecord';
import type { ShopLedger } from './shopLedger';
import { feeOfSold, type SoldLine } from './sold';

const PROMOTER = 9;

const buyerNameOf = ({ people }: MallState, { buyerId }: Order) => {
  const { nickname, username } = personById(people, buyerId);
  return nickname || username;
};

/**
 * An order without a referer is settled before personById is asked, and a referer who is no
 * retailer does not count.
 */
const isByPromoter = ({ people }: MallState, { refererId }: Order) =>
  refererId !== undefined && personById(people, refererId).isRetailer;

/**
 * A promoter's order gives 3 when it is public and 1 when not; without a promoter a public one
 * gives 2, and the rest have no origin.
 */
function originOf(state: MallState, order: Order) {
  if (isByPromoter(state, order)) return order.isPublic ? 3 : 1;
  return order.isPublic ? 2 : undefined;
}

/**
 * Payments without heardAt are left out here, so they can't become the order's latest payment in
 * soldOrderOf either.
 */
const paymentsFor = ({ book }: MallState, { id: orderId }: Order) =>
  paymentsOf(book, orderId)
    .filter(({ heardAt }) => heardAt)
    .map(({ id, stage, channel, paidAt }) => ({ status: 1, stage, channel, paidAt, paySerialNo: `YC${id}` }));

/**
 * The filter makes a new array, so sorting newest first leaves the order of the book's own remarks
 * alone.
 */
const remarksOn = ({ book, people }: MallState, order: Order) =>
  book.remarks
    .filter(({ orderId }) => orderId === order.id)
    .sort((one, other) => other.at - one.at)
    .map(({ personId, at, text }) => ({
      createdByName: personById(people, personId).nickname,
      createdAt: at,
      remark: text,
    }));

/** An order as its shop sees it. */
export function soldOrderOf(state: MallState, order: Order, ledger: ShopLedger): SellerOrder {
  const record = orderRecordOf(state, order);
  const payments = paymentsFor(state, order);
  return {
    ...record,
    shopOrder: {
      ...record.shopOrder,
      buyerName: buyerNameOf(state, order),
      channel: order.channel,
      origin: originOf(state, order),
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
          // Nobody has earned it before the buyer has paid.
          paymentFee: entry.skuOrder.paidFee,
          ...ledger.paymentOf(entry.skuOrder.id),
        },
        quorvelSkuCommissionInfo: ledger.earnedWith(entry.skuOrder.id),
      })),
    })),
    orderRemarks: remarksOn(state, order),
  };
}

/** An order in the list behind a month's sales: only what counts of it. */
export function salesRecordOf(record: SellerOrder, sold: SoldLine[]): SellerOrder {
  // A line that is not in sold gives an empty list, and flatMap then drops its entry, while its
  // group stays even when that leaves it empty. A counted line shows the quantity and fee of sold
  // instead of those ordered.
  const countedOf = (lineId: Id) => sold.filter(({ line }) => line.id === lineId);
  return {
    ...record,
    shopOrder: { ...record.shopOrder, fee: feeOfSold(sold), dispatchedGlobalDiscount: 0 },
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

export function soldRequestRowOf(state: MallState, request: AfterSale, ledger: ShopLedger): SoldRequestRow {
  const order = orderById(state.book, request.orderId);
  const row = afterSaleRowOf(state, request);
  // Worked out once for the whole request, then looked up by line; a line without an entry in the
  // map shows an empty list.
  const taken = ledger.takenBy(request);
  return {
    ...row,
    afterSale: {
      ...row.afterSale,
      buyerName: buyerNameOf(state, order),
      refererType: isByPromoter(state, order) ? PROMOTER : undefined,
    },
    skuOrders: row.skuOrders.map((line) => ({
      ...line,
      ...ledger.paymentOf(line.id),
      quorvelSkuRefundCommissionInfo: taken.get(line.id) ?? [],
    })),
  };
}

export function soldRequestOf(state: MallState, request: AfterSale, ledger: ShopLedger): SellerRefund {
  // Adds up type 0 alone, the commissions that the owner doesn't pay. Lines that take back 300 of
  // type 0 with 120 of type 1, and 50 of type 0, give 350.
  const refundRebate = [...ledger.takenBy(request).values()]
    .flat()
    .filter(({ commissionType }) => commissionType === 0)
    .reduce((sum, { commission }) => sum + commission, 0);
  // Counts only if there is something to take back: a sum of 0 gives status 4, whether or not the
  // refund has been made.
  const settled = request.times.refundedAt ? 3 : 1;
  return {
    ...afterSaleRecordOf(state, request),
    refundRebateInfo: { refundRebate, refundRebateSettleStatus: refundRebate ? settled : 4 },
  };
}
