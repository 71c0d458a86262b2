import type { BackendState } from '../../state';
import { findSku, type Goods } from '../catalog/catalog';
import { getPaidFee } from '../orders/amounts';
import { getOrderProgress } from '../orders/progress';
import { HOUR, seededChoice, seededNumber } from '../seededRandom';
import { getDayStart, toDayNumber } from './days';

export interface Sale {
  at: number;
  /** 1 PC, 3 iOS, 4 Android, 5 H5, 6 mini-program. */
  channel: number;
  buyerId: number;
  goods: Goods;
  quantity: number;
  fee: number;
  isPaid: boolean;
}

export const getGoodsForSale = ({ catalog }: BackendState) =>
  [...catalog.values()].filter(({ item }) => item.type === 1 && item.status === 1 && item.shopId === 1);

/** Random sales to anonymous buyers, so that the reports of every day have data. */
function createRandomSales(state: BackendState, day: number): Sale[] {
  const goods = getGoodsForSale(state).slice(0, 60);
  return Array.from({ length: seededNumber(`sales ${day}`, 30, 60) }, (_, index) => {
    const seed = `sale ${day} ${index}`;
    const one = seededChoice(seed, goods);
    return {
      at:
        getDayStart(day) +
        seededNumber(`${seed} hour`, 8, 23) * HOUR +
        seededNumber(`${seed} minute`, 0, HOUR - 1),
      channel: seededChoice(`${seed} channel`, [1, 3, 4, 4, 4, 5, 6]),
      buyerId: -index,
      goods: one,
      quantity: 1,
      fee: one.skus[0].price,
      isPaid: seededNumber(`${seed} paid`, 1, 10) < 9,
    };
  });
}

const getOrderSales = (state: BackendState, day: number): Sale[] =>
  state.ledger.orders
    .filter(({ placedAt: at }) => toDayNumber(at) === day)
    .flatMap((order) => {
      const isPaid = getOrderProgress(state, order).paidAt !== undefined;
      return order.lines.map((line) => ({
        at: order.placedAt,
        channel: order.channel,
        buyerId: order.buyerId,
        goods: findSku(state.catalog, line.skuId).goods,
        quantity: line.quantity,
        fee: getPaidFee(line),
        isPaid,
      }));
    });

/** Everything that has been sold on this day so far. */
export const getSalesOnDay = (state: BackendState, day: number): Sale[] =>
  [...getOrderSales(state, day), ...createRandomSales(state, day)].filter(({ at }) => at <= state.now());

export function summarizeSales(sales: Sale[]) {
  const sum = (of: Sale[]) => of.reduce((total, { fee }) => total + fee, 0);
  const paid = sales.filter(({ isPaid }) => isPaid);
  const buyers = new Set(paid.map(({ buyerId }) => buyerId)).size;
  return {
    orderFee: sum(sales),
    orderCount: sales.length,
    payFee: sum(paid),
    payCount: paid.length,
    payFeePerUser: buyers ? Math.floor(sum(paid) / buyers) : 0,
    orderToPayTakeRate: sales.length ? Math.round((paid.length * 10_000) / sales.length) : 0,
  };
}
