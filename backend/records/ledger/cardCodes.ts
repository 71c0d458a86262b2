/*
 * Makes the codes of bought cards on demand from the line id and the piece's place; nothing is
 * stored, so changing either seed text changes codes already shown.
 */
import type { CardCode } from 'app/records/cardCode';
import type { MallState } from '../../state';
import { skuById } from '../catalogue';
import { seeded } from '../seeded';
import type { Line, Order } from './order';
import { itemKindOf, progressOf } from './progress';

const digits = (seed: string, count: number) =>
  Array.from({ length: count }, (_, place) => seeded(`${seed} ${place}`, 0, 9)).join('');

/** A card for each piece once it is paid. Every other kind needs no password. */
export function cardsOf(state: MallState, order: Order, { id, skuId, quantity }: Line): CardCode[] {
  const isCard = itemKindOf(skuById(state.catalogue, skuId).goods) === '4';
  if (!isCard || !progressOf(state, order).paidAt) return [];
  // Passwords go to every second piece: of three cards, the first and third have one.
  return Array.from({ length: quantity }, (_, piece) => ({
    code: digits(`card ${id} ${piece}`, 16),
    ...(piece % 2 === 0 && { password: digits(`password ${id} ${piece}`, 8) }),
  }));
}
