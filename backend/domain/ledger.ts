import { HttpError } from '../httpError';
import type { AfterSale } from './afterSales/afterSale';
import type { PromoterAssignment } from './commissions/promoterAssignment';
import type { Exchange } from './exchanges/exchange';
import type { IssuedInvoice } from './orders/invoices';
import type { Order } from './orders/order';
import type { OrderRemark } from './orders/remark';
import type { Payment } from './payments/payment';
import type { Parcel } from './shipping/parcel';
import type { Transaction } from './wallet/transaction';

/**
 * Everything that has happened: orders, payments, parcels, refunds and so on. Statuses, balances and statistics aren't
 * stored, but calculated from these records.
 */
export const createLedger = () => ({
  orders: [] as Order[],
  payments: [] as Payment[],
  parcels: [] as Parcel[],
  afterSales: [] as AfterSale[],
  invoices: [] as IssuedInvoice[],
  remarks: [] as OrderRemark[],
  exchanges: [] as Exchange[],
  promoterAssignments: [] as PromoterAssignment[],
  /** Only transactions that don't follow from other records. See `wallet/transactionHistory.ts` for the others. */
  transactions: [] as Transaction[],
});

export type Ledger = ReturnType<typeof createLedger>;

/**
 * Returns the next ID of a list. Each list starts at another `first`, so that passing an ID of the wrong type fails
 * instead of finding another record.
 */
export const getNextId = (records: { id: number }[], first: number) =>
  records.reduce((highest, { id }) => Math.max(highest, id), first - 1) + 1;

export function findOrder({ orders }: Ledger, id: number): Order {
  const order = orders.find((one) => one.id === id);
  if (!order) throw new HttpError(404, '订单不存在');
  return order;
}

/**
 * Returns a function that finds the records of an order without searching the whole list. It works only because records
 * are never removed.
 */
function indexByOrder<Entry>(orderIdsOf: (record: Entry) => number[]) {
  const indexes = new WeakMap<Entry[], { size: number; records: Map<number, Entry[]> }>();
  return (all: Entry[], orderId: number): readonly Entry[] => {
    const index = indexes.get(all) ?? { size: 0, records: new Map<number, Entry[]>() };
    indexes.set(all, index);
    for (; index.size < all.length; index.size += 1) {
      const record = all[index.size];
      for (const id of orderIdsOf(record)) index.records.set(id, [...(index.records.get(id) ?? []), record]);
    }
    return index.records.get(orderId) ?? [];
  };
}
const ofOneOrder = ({ orderId }: { orderId: number }) => [orderId];

const findPayments = indexByOrder<Payment>(({ orderIds }) => orderIds);
const findParcels = indexByOrder<Parcel>(ofOneOrder);
const findAfterSales = indexByOrder<AfterSale>(ofOneOrder);

export const getPayments = ({ payments }: Ledger, orderId: number) => findPayments(payments, orderId);
export const getParcels = ({ parcels }: Ledger, orderId: number) => findParcels(parcels, orderId);
export const getAfterSales = ({ afterSales }: Ledger, orderId: number) => findAfterSales(afterSales, orderId);
