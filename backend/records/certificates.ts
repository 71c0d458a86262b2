import { HttpError } from '../httpError';
import type { MallState } from '../state';
import { GIFT_ZONES, minimumFor } from './giftZones';
import { amountsOf } from './ledger/amounts';
import { nextId } from './ledger/book';
import { isVoid, progressOf } from './ledger/progress';
import { keptOf } from './ledger/refundable';

export interface Certificate {
  id: number;
  at: number;
  /** What the order cost that earned it. */
  orderFee: number;
  /** 0 usable, 1 exchanged, 3 void */
  status: 0 | 1 | 3;
}

/** Each received order that reaches the lowest zone gives one; it is void when too much of the order goes back. */
export function certificatesOf(state: MallState, personId: number): Certificate[] {
  const { orders, movements, exchanges } = state.book;
  const [{ minimum }] = GIFT_ZONES;
  const isUsed = (id: number) => exchanges.some(({ certificateId }) => certificateId === id);
  const earned = orders
    .filter((order) => order.buyerId === personId && !isVoid(state, order))
    .flatMap((order) => {
      const { receivedAt } = progressOf(state, order);
      const { paidFee } = amountsOf(order);
      if (!receivedAt || paidFee < minimum) return [];
      const kept = [...keptOf(state, order).values()].reduce((sum, { fee }) => sum + fee, 0);
      return [{ id: order.id, at: receivedAt, orderFee: paidFee, isVoid: kept < minimum }];
    });
  const claimed = movements
    .filter(({ of, personId: owner }) => of === 'certificate' && owner === personId)
    .map(({ id, at, amount }) => ({ id, at, orderFee: amount, isVoid: false }));
  return [...earned, ...claimed]
    .map(
      ({ isVoid: hasGone, ...one }): Certificate => ({
        ...one,
        status: isUsed(one.id) ? 1 : hasGone ? 3 : 0,
      }),
    )
    .sort((one, other) => other.at - one.at);
}

/** The least certificate that this gift can be had for. */
export const certificateFor = (state: MallState, personId: number, itemId: number) =>
  certificatesOf(state, personId)
    .filter(({ status, orderFee }) => status === 0 && orderFee >= minimumFor(itemId))
    .sort((one, other) => one.orderFee - other.orderFee)
    .at(0);

/** Codes that stand for a certificate of this worth, for whoever is first. */
const CODES: Record<string, number> = { GIFT3000: 300_000, GIFT6000: 600_000, GIFT10000: 1_000_000 };

export function claimCertificate({ book, now }: MallState, personId: number, code: string) {
  const worth = Object.hasOwn(CODES, code) ? CODES[code] : undefined;
  if (!worth) throw new HttpError(400, '兑换码不存在');
  if (book.movements.some(({ why }) => why.kind === 'code' && why.code === code))
    throw new HttpError(400, '兑换码已被使用');
  book.movements.push({
    id: nextId(book.movements, 1),
    personId,
    at: now(),
    of: 'certificate',
    amount: worth,
    why: { kind: 'code', code },
  });
}
