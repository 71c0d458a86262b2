import type { CardCode } from 'app/domain/cardCode';
import type { BackendState } from '../../state';
import { findSku } from '../catalog/catalog';
import { seededNumber } from '../seededRandom';
import type { Order, OrderLine } from './order';
import { getItemKind, getOrderProgress } from './progress';

const createDigits = (seed: string, count: number) =>
  Array.from({ length: count }, (_, index) => seededNumber(`${seed} ${index}`, 0, 9)).join('');

/**
 * Returns one card code per piece, once the order is paid. Only every other card has a password, so that both cases can
 * be tested.
 */
export function getCardCodes(
  state: BackendState,
  order: Order,
  { id, skuId, quantity }: OrderLine,
): CardCode[] {
  const isCard = getItemKind(findSku(state.catalog, skuId).goods) === '4';
  if (!isCard || !getOrderProgress(state, order).paidAt) return [];
  return Array.from({ length: quantity }, (_, piece) => ({
    code: createDigits(`card ${id} ${piece}`, 16),
    ...(piece % 2 === 0 && { password: createDigits(`password ${id} ${piece}`, 8) }),
  }));
}
