import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { getRemaindersAt } from '../afterSales/refundable';
import { getNextId } from '../ledger';
import { getOrderAmounts } from '../orders/amounts';
import { getOrderProgress, isClosedUnpaid } from '../orders/progress';
import { GIFT_ZONES, getMinimumOrderFee } from './giftZones';

export interface GiftCertificate {
  id: number;
  issuedAt: number;
  /** The price of the order that earned the certificate. It decides which gifts the user can choose. */
  orderFee: number;
  /** 0: usable; 1: exchanged; 3: void. */
  status: 0 | 1 | 3;
}

/**
 * Each received order that is expensive enough for the lowest gift zone earns a certificate. The certificate becomes
 * void if refunds reduce the order below that price.
 */
export function getGiftCertificates(state: BackendState, personId: number): GiftCertificate[] {
  const { orders, transactions, exchanges } = state.ledger;
  const [{ minimum }] = GIFT_ZONES;
  const isUsed = (id: number) => exchanges.some(({ certificateId }) => certificateId === id);
  const earned = orders
    .filter((order) => order.buyerId === personId && !isClosedUnpaid(state, order))
    .flatMap((order) => {
      const { receivedAt } = getOrderProgress(state, order);
      const { paidFee } = getOrderAmounts(order);
      if (!receivedAt || paidFee < minimum) return [];
      const remaining = [...getRemaindersAt(state, order).values()].reduce((sum, { fee }) => sum + fee, 0);
      return [{ id: order.id, issuedAt: receivedAt, orderFee: paidFee, isVoid: remaining < minimum }];
    });
  const claimed = transactions
    .filter(({ currency, personId: owner }) => currency === 'certificate' && owner === personId)
    .map(({ id, happenedAt, amount }) => ({ id, issuedAt: happenedAt, orderFee: amount, isVoid: false }));
  return [...earned, ...claimed]
    .map(
      ({ isVoid, ...one }): GiftCertificate => ({
        ...one,
        status: isUsed(one.id) ? 1 : isVoid ? 3 : 0,
      }),
    )
    .sort((one, other) => other.issuedAt - one.issuedAt);
}

/** Returns the user's cheapest certificate that is sufficient for this gift. */
export const findCertificateForGift = (state: BackendState, personId: number, itemId: number) =>
  getGiftCertificates(state, personId)
    .filter(({ status, orderFee }) => status === 0 && orderFee >= getMinimumOrderFee(itemId))
    .sort((one, other) => one.orderFee - other.orderFee)
    .at(0);

/** The value in fen of each certificate code. Only the first user who enters a code gets the certificate. */
const CERTIFICATE_CODES: Record<string, number> = {
  GIFT3000: 300_000,
  GIFT6000: 600_000,
  GIFT10000: 1_000_000,
};

export function claimCertificate({ ledger, now }: BackendState, personId: number, code: string) {
  const worth = Object.hasOwn(CERTIFICATE_CODES, code) ? CERTIFICATE_CODES[code] : undefined;
  if (!worth) throw new HttpError(400, '兑换码不存在');
  if (ledger.transactions.some(({ reason }) => reason.kind === 'code' && reason.code === code))
    throw new HttpError(400, '兑换码已被使用');
  ledger.transactions.push({
    id: getNextId(ledger.transactions, 1),
    personId,
    happenedAt: now(),
    currency: 'certificate',
    amount: worth,
    reason: { kind: 'code', code },
  });
}
