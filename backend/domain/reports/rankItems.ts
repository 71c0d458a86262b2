import type { ItemRankEntry } from 'app/domain/report';
import type { BackendState } from '../../state';
import type { Goods } from '../catalog/catalog';
import { seededNumber } from '../seededRandom';
import { withYesterday } from './days';
import { getGoodsForSale, getSalesOnDay, type Sale } from './sales';

type ItemFigures = Record<'fee' | 'quantity' | 'pv' | 'uv', number>;
export type RankingMetric = keyof ItemFigures | 'carts';

const MAX_RANKED = 20;

/** The top items of a day, by the given metric. */
export function rankItems(state: BackendState, day: number, by: RankingMetric): ItemRankEntry[] {
  const countedOn = (sales: Sale[], { item }: Goods): ItemFigures => {
    const sold = sales.filter(({ goods, isPaid }) => isPaid && goods.item.id === item.id);
    const quantity = sold.reduce((sum, one) => sum + one.quantity, 0);
    const uv = quantity * 9 + seededNumber(`interest ${day} ${item.id}`, 4, 60);
    return {
      fee: sold.reduce((sum, { fee }) => sum + fee, 0),
      quantity: by === 'carts' ? quantity * 3 + seededNumber(`carts ${day} ${item.id}`, 0, 12) : quantity,
      uv,
      pv: uv * 3 + seededNumber(`looks ${day} ${item.id}`, 0, 20),
    };
  };
  const [today, yesterday] = [getSalesOnDay(state, day), getSalesOnDay(state, day - 1)];
  const field = by === 'carts' ? 'quantity' : by;
  return getGoodsForSale(state)
    .map((goods) => ({ goods, counted: countedOn(today, goods) }))
    .filter(({ counted }) => counted[field] > 0)
    .sort((one, other) => other.counted[field] - one.counted[field])
    .slice(0, MAX_RANKED)
    .map(({ goods, counted }) => ({
      mainImage: goods.item.mainImage,
      name: goods.item.name,
      specification: goods.listing.model,
      ...withYesterday(counted, countedOn(yesterday, goods)),
    }));
}
