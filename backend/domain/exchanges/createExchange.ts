import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Address } from '../accounts/addresses';
import { findSku, isCertificateGift, isPointsItem } from '../catalog/catalog';
import { getNextId } from '../ledger';
import { getBalance } from '../wallet/transactionHistory';
import type { Exchange } from './exchange';
import { findCertificateForGift } from './giftCertificates';

const EXCHANGE_IDS = 300_001;

/**
 * Returns the price of an exchange in points, or the certificate that pays for a gift. Returns undefined if the user
 * has too few points, and throws if no certificate is valuable enough.
 */
export function getExchangeCost(
  state: BackendState,
  personId: number,
  skuId: number,
): Pick<Exchange, 'points' | 'certificateId'> | undefined {
  const { goods, sku } = findSku(state.catalog, skuId);
  if (!isPointsItem(goods.item)) throw new HttpError(400, '该商品不支持积分兑换');
  if (!isCertificateGift(goods))
    return getBalance(state, personId, 'points') < sku.price ? undefined : { points: sku.price };
  const certificate = findCertificateForGift(state, personId, goods.item.id);
  if (!certificate) throw new HttpError(400, '您还没有可兑换该赠品的资格');
  return { points: 0, certificateId: certificate.id };
}

/** Exchanges points for an item, or a gift certificate for a gift. */
export function createExchange(
  state: BackendState,
  personId: number,
  skuId: number,
  receiver: Address,
): Exchange {
  const given = getExchangeCost(state, personId, skuId);
  if (!given) throw new HttpError(400, '抱歉，您没足够的积分');
  const made: Exchange = {
    id: getNextId(state.ledger.exchanges, EXCHANGE_IDS),
    personId,
    createdAt: state.now(),
    skuId,
    ...given,
    receiver: { ...receiver },
  };
  state.ledger.exchanges.push(made);
  return made;
}
