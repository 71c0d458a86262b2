import type { MallState } from '../../state';
import { monthOf, payoutOf } from '../months';
import { DAY } from '../seeded';
import { afterSalesOf } from './book';
import { type Earning, earningsOfAll } from './earnings';
import type { Currency, Movement, Why } from './movement';
import type { Line, Order } from './order';
import { progressOf } from './progress';
import { ownPartOf, restsAfter } from './refundable';
import { stageOf } from './request';

type Told = Omit<Movement, 'id' | 'personId' | 'of'>;

const YUAN = 100;

/** When an order ended without being paid for in full, and what it had taken came back. */
const endedAt = (state: MallState, order: Order) =>
  order.done.cancelled ?? order.done.closed ?? progressOf(state, order).expiredAt;

const refundsOf = (state: MallState, order: Order, line: Line) =>
  afterSalesOf(state.book, order.id).flatMap((request) =>
    stageOf(request) === 'refunded' && request.pieces[line.id]
      ? [{ id: request.id, at: request.times.refundedAt ?? 0, pieces: request.pieces[line.id] }]
      : [],
  );

/** Splits a line's amount over its pieces as they go back: what is kept is cut to a whole number each time. */
function returned(amount: number, line: Line, refunds: ReturnType<typeof refundsOf>) {
  let left = line.quantity;
  return refunds.map(({ id, at, pieces }) => {
    const before = Math.floor((amount * left) / line.quantity);
    left -= pieces;
    return { id, at, back: before - Math.floor((amount * left) / line.quantity) };
  });
}

/** Points that helped to pay: they return with the order, or with the pieces that go back. */
function pointsSpent(state: MallState, order: Order, line: Line): Told[] {
  const { points } = line.cuts;
  if (!points) return [];
  const why: Why = { kind: 'order', orderId: order.id, lineId: line.id };
  const ended = endedAt(state, order);
  const refundedAtClosing: Told[] = ended ? [{ at: ended, amount: points, why }] : [];
  return [
    { at: order.at, amount: -points, why },
    ...refundedAtClosing,
    ...returned(points, line, refundsOf(state, order, line)).map(
      ({ id, at, back }): Told => ({
        at,
        amount: back,
        why: { kind: 'refund', afterSaleId: id, lineId: line.id },
      }),
    ),
  ];
}

/** Points and growth for each yuan that the buyer's goods cost, once they are there; what goes back takes its part. */
function earnedWith(state: MallState, order: Order, line: Line): Told[] {
  const { receivedAt } = progressOf(state, order);
  if (!receivedAt) return [];
  const refunds = afterSalesOf(state.book, order.id)
    .filter((request) => stageOf(request) === 'refunded' && (line.belongsTo ?? line.id) in request.pieces)
    .map((request) => ({ request, at: request.times.refundedAt ?? 0 }))
    .sort((one, other) => one.at - other.at);
  const earnedAfter = (count: number) => {
    const rests = restsAfter(
      order,
      refunds.slice(0, count).map(({ request }) => request),
    );
    return Math.floor(ownPartOf(order, line, rests) / YUAN);
  };
  const early = refunds.filter(({ at }) => at < receivedAt).length;
  const told: Told[] = [
    {
      at: receivedAt,
      amount: earnedAfter(early),
      why: { kind: 'order', orderId: order.id, lineId: line.id },
    },
    ...refunds.slice(early).map(({ request, at }, index): Told => {
      const amount = earnedAfter(early + index + 1) - earnedAfter(early + index);
      return { at, amount, why: { kind: 'refund', afterSaleId: request.id, lineId: line.id } };
    }),
  ];
  return told.filter(({ amount }) => amount !== 0);
}

function ofPurchases(state: MallState, personId: number, of: 'points' | 'growth'): Told[] {
  const lines = state.book.orders
    .filter(({ buyerId }) => buyerId === personId)
    .flatMap((order) => order.lines.map((line) => ({ order, line })));
  const told = lines.flatMap(({ order, line }) => [
    ...(of === 'points' ? pointsSpent(state, order, line) : []),
    ...earnedWith(state, order, line),
  ]);
  const exchanged = state.book.exchanges
    .filter((exchange) => of === 'points' && exchange.personId === personId)
    .map(({ id, at, points }): Told => ({ at, amount: -points, why: { kind: 'exchange', exchangeId: id } }));
  return [...told, ...exchanged];
}

/** What an earning brings somebody; who pays promoters themselves pays them from their own. */
const shareOf = ({ personId: earnerId, payerId, amount }: Earning, personId: number) =>
  (earnerId === personId ? amount : 0) - (payerId === personId ? amount : 0);

const TAX_PERCENT = 3;

/** What a shop sells isn't taxed with what its owner earns. */
const taxable = ({ personId: earnerId, part, amount }: Earning, personId: number) =>
  earnerId === personId && part !== 'goods' ? amount : 0;

/** One sum for each month that has been paid out, and the tax that is kept back of it. */
function payouts(state: MallState, personId: number): Told[] {
  const months = new Map<string, { paid: number; taxed: number }>();
  for (const earning of earningsOfAll(state)) {
    if (earning.status !== 4 || !earning.endsAt) continue;
    const month = monthOf(earning.endsAt);
    const { paid, taxed } = months.get(month) ?? { paid: 0, taxed: 0 };
    months.set(month, {
      paid: paid + shareOf(earning, personId),
      taxed: taxed + taxable(earning, personId),
    });
  }
  return [...months].flatMap(([month, { paid, taxed }]) => {
    const told: Told[] = [
      { at: payoutOf(month), amount: -Math.floor((taxed * TAX_PERCENT) / 100), why: { kind: 'tax', month } },
      { at: payoutOf(month), amount: paid, why: { kind: 'payout', month } },
    ];
    return told.filter(({ amount }) => amount);
  });
}

const LONG_AGO = { kind: 'withdrawal', bank: '招商银行', card: '6225880000000009' } as const;

/** Before the mall opened, half of each payout was taken out some days later. */
const takenOut = ({ startedAt }: MallState, paid: Told[]): Told[] =>
  paid
    .filter(({ at, amount }) => amount > 0 && at + 3 * DAY < startedAt)
    .map(({ at, amount }): Told => ({ at: at + 3 * DAY, amount: -Math.floor(amount / 2), why: LONG_AGO }));

function ofEarnings(state: MallState, personId: number): Told[] {
  const paid = payouts(state, personId);
  return [...paid, ...takenOut(state, paid)];
}

const FOLLOWING: Record<Currency, (state: MallState, personId: number) => Told[]> = {
  money: ofEarnings,
  points: (state, personId) => ofPurchases(state, personId, 'points'),
  growth: (state, personId) => ofPurchases(state, personId, 'growth'),
  certificate: () => [],
};

/** What people had when the mall opened holds all that came before; only earnings are told from their beginning. */
function opening(state: MallState, personId: number, of: Currency): Told[] {
  const { points = 0, growth = 0 } = state.people.find(({ id }) => id === personId) ?? {};
  const amount = of === 'points' ? points : of === 'growth' ? growth : 0;
  return amount ? [{ at: state.startedAt, amount, why: { kind: 'opening' } }] : [];
}

/** Every movement of one kind for a person up to now, the newest first. Balances and bills are sums of these. */
export function movementsOf(state: MallState, personId: number, of: Currency): Movement[] {
  const since = of === 'money' ? 0 : state.startedAt;
  const following = FOLLOWING[of](state, personId).filter(({ at }) => at >= since && at <= state.now());
  const stored = state.book.movements.filter((one) => one.personId === personId && one.of === of);
  return [...opening(state, personId, of), ...following, ...stored]
    .sort((one, other) => other.at - one.at)
    .map((one, index, all): Movement => ({ ...one, id: all.length - index, personId, of }));
}

export const balanceOf = (state: MallState, personId: number, of: Currency) =>
  movementsOf(state, personId, of).reduce((sum, { amount }) => sum + amount, 0);

/** What is earned with goods that were paid for, and not paid out yet. */
export const unsettledOf = (state: MallState, personId: number) =>
  earningsOfAll(state)
    .filter(({ status }) => status === 2 || status === 3)
    .reduce((sum, earning) => sum + shareOf(earning, personId), 0);
