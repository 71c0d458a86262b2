import { HttpError } from '../../httpError';
import type { AfterSale } from './afterSale';
import type { Exchange } from './exchange';
import type { IssuedInvoice } from './invoices';
import type { Movement } from './movement';
import type { Order } from './order';
import type { Parcel } from './parcel';
import type { Payment } from './payment';
import type { Remark } from './remark';
import type { PromoterAssignment } from './tie';

/** What people bought, paid, sent back and earned, each fact once; every call works out its answer from them. */
export const createBook = () => ({
  orders: [] as Order[],
  payments: [] as Payment[],
  parcels: [] as Parcel[],
  afterSales: [] as AfterSale[],
  invoices: [] as IssuedInvoice[],
  remarks: [] as Remark[],
  exchanges: [] as Exchange[],
  ties: [] as PromoterAssignment[],
  /** Only what no other fact explains. */
  movements: [] as Movement[],
});

export type Book = ReturnType<typeof createBook>;

/** The next number of a kind of facts; each kind begins elsewhere, so that a mixed-up id is noticed. */
export const nextId = (facts: { id: number }[], first: number) =>
  facts.reduce((highest, { id }) => Math.max(highest, id), first - 1) + 1;

export function orderById({ orders }: Book, id: number): Order {
  const order = orders.find((one) => one.id === id);
  if (!order) throw new HttpError(404, '订单不存在');
  return order;
}

/** Finds the facts of an order among all of a kind. Facts are only ever added, so that each is looked at once. */
function byOrder<Fact>(orderIdsOf: (fact: Fact) => number[]) {
  const indexes = new WeakMap<Fact[], { size: number; facts: Map<number, Fact[]> }>();
  return (all: Fact[], orderId: number): readonly Fact[] => {
    const index = indexes.get(all) ?? { size: 0, facts: new Map<number, Fact[]>() };
    indexes.set(all, index);
    for (; index.size < all.length; index.size += 1) {
      const fact = all[index.size];
      for (const id of orderIdsOf(fact)) index.facts.set(id, [...(index.facts.get(id) ?? []), fact]);
    }
    return index.facts.get(orderId) ?? [];
  };
}
const ofOneOrder = ({ orderId }: { orderId: number }) => [orderId];

const paymentsBy = byOrder<Payment>(({ orderIds }) => orderIds);
const parcelsBy = byOrder<Parcel>(ofOneOrder);
const afterSalesBy = byOrder<AfterSale>(ofOneOrder);

export const paymentsOf = ({ payments }: Book, orderId: number) => paymentsBy(payments, orderId);
export const parcelsOf = ({ parcels }: Book, orderId: number) => parcelsBy(parcels, orderId);
export const afterSalesOf = ({ afterSales }: Book, orderId: number) => afterSalesBy(afterSales, orderId);
