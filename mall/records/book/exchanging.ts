/*
 * Trades points or a gift certificate for an item and records the trade in the book. Each check
 * comes before the push, so a refused request leaves the book unchanged. No certificate is marked
 * as used here: certificatesOf finds it used because the new record carries its id.
 */
import { Refusal } from '../../refusal';
import type { MallState } from '../../state';
import type { Address } from '../addresses';
import { isForPoints, skuById } from '../catalogue';
import { certificatesOf } from '../certificates';
import { nextId } from './book';
import type { Exchange } from './exchange';
import { balanceOf } from './movements';

const EXCHANGE_IDS = 300_001;

/** Something for points, or a gift for a certificate. */
export function exchange(
  state: MallState,
  personId: number,
  skuId: number,
  receiver: Address,
  certificateId?: number,
): Exchange {
  const { goods, sku } = skuById(state.catalogue, skuId);
  const isPoints = isForPoints(goods.item);
  // The id must be among this person's own certificates with status 0; a call without an id
  // matches none.
  const isUsable = certificatesOf(state, personId).some(
    ({ id, status }) => id === certificateId && status === 0,
  );
  if (isPoints && balanceOf(state, personId, 'points') < sku.price)
    throw new Refusal(400, '抱歉，您没足够的积分');
  if (!isPoints && (goods.item.type !== 3 || !isUsable)) throw new Refusal(400, '该兑换资格不可用');
  const made: Exchange = {
    id: nextId(state.book.exchanges, EXCHANGE_IDS),
    personId,
    at: state.now(),
    skuId,
    points: isPoints ? sku.price : 0,
    ...(!isPoints && { certificateId }),
    receiver: { ...receiver },
  };
  state.book.exchanges.push(made);
  return made;
}
