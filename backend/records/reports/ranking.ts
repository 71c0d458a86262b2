/*
 * Ranks the goods for sale by one figure of a day and sets the figures of the day before beside
 * them. Both days' sales are fetched once, then counted again for one product at a time. Yesterday
 * is counted last, for the goods that made the list, so it has no say in the order.
 */
import type { ItemRankEntry } from 'app/records/report';
import type { MallState } from '../../state';
import type { Goods } from '../catalogue';
import { seeded } from '../seeded';
import { besideYesterday } from './days';
import { forSale, type Sale, salesOn } from './sales';

type Counted = Record<'fee' | 'quantity' | 'pv' | 'uv', number>;
export type RankedBy = keyof Counted | 'carts';

const RANKED = 20;

/** The leading goods of today, counted in one way. */
export function ranking(state: MallState, day: number, by: RankedBy): ItemRankEntry[] {
  const countedOn = (sales: Sale[], { item }: Goods): Counted => {
    const sold = sales.filter(({ goods, isPaid }) => isPaid && goods.item.id === item.id);
    const quantity = sold.reduce((sum, one) => sum + one.quantity, 0);
    // With 2 paid pieces uv is 18 plus a seeded number, so goods nobody bought can still rank by
    // visitors.
    const uv = quantity * 9 + seeded(`interest ${day} ${item.id}`, 4, 60);
    return {
      fee: sold.reduce((sum, { fee }) => sum + fee, 0),
      quantity: by === 'carts' ? quantity * 3 + seeded(`carts ${day} ${item.id}`, 0, 12) : quantity,
      uv,
      pv: uv * 3 + seeded(`looks ${day} ${item.id}`, 0, 20),
    };
  };
  const [today, yesterday] = [salesOn(state, day), salesOn(state, day - 1)];
  // Carts have no field of their own: countedOn puts them into quantity, so that is sorted.
  const field = by === 'carts' ? 'quantity' : by;
  return forSale(state)
    .map((goods) => ({ goods, counted: countedOn(today, goods) }))
    .filter(({ counted }) => counted[field] > 0)
    .sort((one, other) => other.counted[field] - one.counted[field])
    .slice(0, RANKED)
    .map(({ goods, counted }) => ({
      mainImage: goods.item.mainImage,
      name: goods.item.name,
      specification: goods.listing.model,
      ...besideYesterday(counted, countedOn(yesterday, goods)),
    }));
}
