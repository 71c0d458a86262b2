import { Refusal } from '../../refusal';
import type { AfterSale } from './afterSale';
import type { Exchange } from './exchange';
import type { IssuedInvoice } from './invoices';
import type { Movement } from './movement';
import type { Order } from './order';
import type { Parcel } from './parcel';
import type { Payment } from './payment';
import type { Remark } from './remark';
import type { Tie } from './tie';

/** What people bought, paid, sent back and earned, each fact once; every call works out its answer from them. */
export const createBook = () => ({
  orders: [] as Order[],
  payments: [] as Payment[],
  parcels: [] as Parcel[],
  afterSales: [] as AfterSale[],
  invoices: [] as IssuedInvoice[],
  remarks: [] as Remark[],
  exchanges: [] as Exchange[],
  ties: [] as Tie[],
  /** Only what no other fact explains. */
  movements: [] as Movement[],
});

export type Book = ReturnType<typeof createBook>;

/** The next number of a kind of facts; each kind begins elsewhere, so that a mixed-up id is noticed. */
export const nextId = (facts: { id: number }[], first: number) =>
  facts.reduce((highest, { id }) => Math.max(highest, id), first - 1) + 1;

export function orderById({ orders }: Book, id: number): Order {
  const order = orders.find((one) => one.id === id);
  if (!order) throw new Refusal(404, '订单不存在');
  return order;
}

export const paymentsOf = ({ payments }: Book, orderId: number) =>
  payments.filter(({ orderIds }) => orderIds.includes(orderId));

export const parcelsOf = ({ parcels }: Book, orderId: number) =>
  parcels.filter((parcel) => parcel.orderId === orderId);

export const afterSalesOf = ({ afterSales }: Book, orderId: number) =>
  afterSales.filter((one) => one.orderId === orderId);
