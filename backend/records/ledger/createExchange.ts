import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import type { Address } from '../addresses';
import { isForCertificate, isForPoints, skuById } from '../catalogue';
import { certificateFor } from '../certificates';
import { nextId } from './book';
import type { Exchange } from './exchange';
import { balanceOf } from './movements';

const EXCHANGE_IDS = 300_001;

/** What somebody gives for one piece, or a refusal: a gift takes the least certificate that is enough for it. */
export function givenFor(
  state: MallState,
  personId: number,
  skuId: number,
): Pick<Exchange, 'points' | 'certificateId'> | undefined {
  const { goods, sku } = skuById(state.catalogue, skuId);
  if (!isForPoints(goods.item)) throw new HttpError(400, '该商品不支持积分兑换');
  if (!isForCertificate(goods))
    return balanceOf(state, personId, 'points') < sku.price ? undefined : { points: sku.price };
  const certificate = certificateFor(state, personId, goods.item.id);
  if (!certificate) throw new HttpError(400, '您还没有可兑换该赠品的资格');
  return { points: 0, certificateId: certificate.id };
}

/** Something for points, or a gift for a certificate. */
export function exchange(state: MallState, personId: number, skuId: number, receiver: Address): Exchange {
  const given = givenFor(state, personId, skuId);
  if (!given) throw new HttpError(400, '抱歉，您没足够的积分');
  const made: Exchange = {
    id: nextId(state.book.exchanges, EXCHANGE_IDS),
    personId,
    at: state.now(),
    skuId,
    ...given,
    receiver: { ...receiver },
  };
  state.book.exchanges.push(made);
  return made;
}
