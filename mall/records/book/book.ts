import type { AfterSale } from './afterSale';
import type { Exchange } from './exchange';
import type { Movement } from './movement';
import type { Order } from './order';
import type { Parcel } from './parcel';
import type { Payment } from './payment';
import type { Tie } from './tie';

/** What people bought, paid, sent back and earned, each fact once; every call works out its answer from them. */
export const createBook = () => ({
  orders: [] as Order[],
  payments: [] as Payment[],
  parcels: [] as Parcel[],
  afterSales: [] as AfterSale[],
  exchanges: [] as Exchange[],
  ties: [] as Tie[],
  /** Only what no other fact explains. */
  movements: [] as Movement[],
});

export type Book = ReturnType<typeof createBook>;
