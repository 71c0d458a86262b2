/*
 * Brings a day's sales into one flat shape and totals them. Lines of booked orders and generated
 * sales are joined by salesOn, which drops those later than the state's clock, so a running day
 * fills up as time passes. The list then goes to tradeOf, or to other reports that group it by
 * goods.
 */
import type { MallState } from '../../state';
import { type Goods, skuById } from '../catalogue';
import { paidFeeOf } from '../ledger/amounts';
import { progressOf } from '../ledger/progress';
import { HOUR, seeded, seededOf } from '../seeded';
import { dayOf, startOfDay } from './days';

export interface Sale {
  at: number;
  /** 1 PC, 3 iOS, 4 Android, 5 H5, 6 mini-program */
  channel: number;
  /**
   * Generated sales carry their negated place here, so within a day they count as different
   * buyers.
   */
  buyerId: number;
  goods: Goods;
  quantity: number;
  fee: number;
  isPaid: boolean;
}

export const forSale = ({ catalogue }: MallState) =>
  [...catalogue.values()].filter(({ item }) => item.type === 1 && item.status === 1 && item.shopId === 1);

/** What people buy of whom nothing else is known; they make the mall's days full. */
function passersBy(state: MallState, day: number): Sale[] {
  const goods = forSale(state).slice(0, 60);
  return Array.from({ length: seeded(`sales ${day}`, 30, 60) }, (_, place) => {
    const seed = `sale ${day} ${place}`;
    const one = seededOf(seed, goods);
    return {
      at: startOfDay(day) + seeded(`${seed} hour`, 8, 23) * HOUR + seeded(`${seed} minute`, 0, HOUR - 1),
      channel: seededOf(`${seed} channel`, [1, 3, 4, 4, 4, 5, 6]),
      buyerId: -place,
      goods: one,
      quantity: 1,
      fee: one.skus[0].price,
      isPaid: seeded(`${seed} paid`, 1, 10) < 9,
    };
  });
}

const booked = (state: MallState, day: number): Sale[] =>
  state.book.orders
    .filter(({ at }) => dayOf(at) === day)
    .flatMap((order) => {
      // Payment is worked out once per order and shared by its lines.
      const isPaid = progressOf(state, order).paidAt !== undefined;
      // An order with three lines becomes three sales, and tradeOf counts them as three.
      return order.lines.map((line) => ({
        at: order.at,
        channel: order.channel,
        buyerId: order.buyerId,
        goods: skuById(state.catalogue, line.skuId).goods,
        quantity: line.quantity,
        fee: paidFeeOf(line),
        isPaid,
      }));
    });

/** All that was sold on a day up to now. */
export const salesOn = (state: MallState, day: number): Sale[] =>
  [...booked(state, day), ...passersBy(state, day)].filter(({ at }) => at <= state.now());

export function tradeOf(sales: Sale[]) {
  const sum = (of: Sale[]) => of.reduce((total, { fee }) => total + fee, 0);
  const paid = sales.filter(({ isPaid }) => isPaid);
  const buyers = new Set(paid.map(({ buyerId }) => buyerId)).size;
  // Both divisions are guarded, so an empty day gives 0 instead of NaN. The rate is in
  // ten-thousandths: 3 paid of 4 sales gives 7500.
  return {
    orderFee: sum(sales),
    orderCount: sales.length,
    payFee: sum(paid),
    payCount: paid.length,
    payFeePerUser: buyers ? Math.floor(sum(paid) / buyers) : 0,
    orderToPayTakeRate: sales.length ? Math.round((paid.length * 10_000) / sales.length) : 0,
  };
}
