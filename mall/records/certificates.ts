import type { MallState } from '../state';
import { amountsOf } from './book/amounts';
import { isVoid, progressOf } from './book/progress';
import { keptOf } from './book/refundable';

/** What an order has to reach for a gift of each zone. */
export const GIFT_ZONES = [
  { id: 1, text: '满3000元专区', minimum: 300_000 },
  { id: 2, text: '满6000元专区', minimum: 600_000 },
  { id: 3, text: '满10000元专区', minimum: 1_000_000 },
];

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
