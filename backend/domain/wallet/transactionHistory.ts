import type { BackendState } from '../../state';
import { getAfterSaleStage } from '../afterSales/afterSaleStage';
import { getLineFee, getRemaindersAfter } from '../afterSales/refundable';
import { type Earning, getAllEarnings } from '../commissions/earnings';
import { getAfterSales } from '../ledger';
import { getPayoutDate, toMonth } from '../months';
import type { Order, OrderLine } from '../orders/order';
import { getOrderProgress } from '../orders/progress';
import { DAY } from '../seededRandom';
import type { Currency, Transaction, TransactionReason } from './transaction';

type TransactionInfo = Omit<Transaction, 'id' | 'personId' | 'currency'>;

const YUAN = 100;

/** When an unpaid order was cancelled or expired, so that its points were returned. */
const getClosingTime = (state: BackendState, order: Order) =>
  order.timestamps.cancelled ?? order.timestamps.closed ?? getOrderProgress(state, order).expiredAt;

const getRefunds = (state: BackendState, order: Order, line: OrderLine) =>
  getAfterSales(state.ledger, order.id).flatMap((request) =>
    getAfterSaleStage(request) === 'refunded' && request.quantities[line.id]
      ? [{ id: request.id, at: request.times.refundedAt ?? 0, pieces: request.quantities[line.id] }]
      : [],
  );

/**
 * Splits an amount between several refunds of a line. Rounds down what remains after each refund, so that the parts add
 * up to the amount.
 */
function getReturnedAmounts(amount: number, line: OrderLine, refunds: ReturnType<typeof getRefunds>) {
  let left = line.quantity;
  return refunds.map(({ id, at, pieces }) => {
    const before = Math.floor((amount * left) / line.quantity);
    left -= pieces;
    return { id, at, back: before - Math.floor((amount * left) / line.quantity) };
  });
}

/** Points that paid for a line. They are returned if the order is cancelled or the items are refunded. */
function getPointsSpent(state: BackendState, order: Order, line: OrderLine): TransactionInfo[] {
  const { points } = line.cuts;
  if (!points) return [];
  const reason: TransactionReason = { kind: 'order', orderId: order.id, lineId: line.id };
  const ended = getClosingTime(state, order);
  const refundedAtClosing: TransactionInfo[] = ended ? [{ happenedAt: ended, amount: points, reason }] : [];
  return [
    { happenedAt: order.placedAt, amount: -points, reason },
    ...refundedAtClosing,
    ...getReturnedAmounts(points, line, getRefunds(state, order, line)).map(
      ({ id, at, back }): TransactionInfo => ({
        happenedAt: at,
        amount: back,
        reason: { kind: 'refund', afterSaleId: id, lineId: line.id },
      }),
    ),
  ];
}

/** Points and growth for a received line, one per yuan. Refunds reduce them. */
function getLineRewards(state: BackendState, order: Order, line: OrderLine): TransactionInfo[] {
  const { receivedAt } = getOrderProgress(state, order);
  if (!receivedAt) return [];
  const refunds = getAfterSales(state.ledger, order.id)
    .filter(
      (request) =>
        getAfterSaleStage(request) === 'refunded' && (line.parentLineId ?? line.id) in request.quantities,
    )
    .map((request) => ({ request, at: request.times.refundedAt ?? 0 }))
    .sort((one, other) => one.at - other.at);
  const earnedAfter = (count: number) => {
    const remainders = getRemaindersAfter(
      order,
      refunds.slice(0, count).map(({ request }) => request),
    );
    return Math.floor(getLineFee(order, line, remainders) / YUAN);
  };
  const early = refunds.filter(({ at }) => at < receivedAt).length;
  const transactions: TransactionInfo[] = [
    {
      happenedAt: receivedAt,
      amount: earnedAfter(early),
      reason: { kind: 'order', orderId: order.id, lineId: line.id },
    },
    ...refunds.slice(early).map(({ request, at }, index): TransactionInfo => {
      const amount = earnedAfter(early + index + 1) - earnedAfter(early + index);
      return { happenedAt: at, amount, reason: { kind: 'refund', afterSaleId: request.id, lineId: line.id } };
    }),
  ];
  return transactions.filter(({ amount }) => amount !== 0);
}

function getPurchaseTransactions(
  state: BackendState,
  personId: number,
  currency: 'points' | 'growth',
): TransactionInfo[] {
  const lines = state.ledger.orders
    .filter(({ buyerId }) => buyerId === personId)
    .flatMap((order) => order.lines.map((line) => ({ order, line })));
  const transactions = lines.flatMap(({ order, line }) => [
    ...(currency === 'points' ? getPointsSpent(state, order, line) : []),
    ...getLineRewards(state, order, line),
  ]);
  const exchanged = state.ledger.exchanges
    .filter((exchange) => currency === 'points' && exchange.personId === personId)
    .map(
      ({ id, createdAt: at, points }): TransactionInfo => ({
        happenedAt: at,
        amount: -points,
        reason: { kind: 'exchange', exchangeId: id },
      }),
    );
  return [...transactions, ...exchanged];
}

/**
 * Returns the change of the person's balance because of an earning. Shops that pay their promoters themselves lose the
 * amount.
 */
const getNetAmount = ({ personId: earnerId, payerId, amount }: Earning, personId: number) =>
  (earnerId === personId ? amount : 0) - (payerId === personId ? amount : 0);

const TAX_PERCENT = 3;

/** The part of an earning from which tax is deducted. There is none for the shop's own items. */
const getTaxableAmount = ({ personId: earnerId, kind, amount }: Earning, personId: number) =>
  earnerId === personId && kind !== 'goods' ? amount : 0;

/** For each month: the payout, and the tax that is deducted from it. */
function getPayouts(state: BackendState, personId: number): TransactionInfo[] {
  const months = new Map<string, { paid: number; taxed: number }>();
  for (const earning of getAllEarnings(state)) {
    if (earning.status !== 4 || !earning.endsAt) continue;
    const month = toMonth(earning.endsAt);
    const { paid, taxed } = months.get(month) ?? { paid: 0, taxed: 0 };
    months.set(month, {
      paid: paid + getNetAmount(earning, personId),
      taxed: taxed + getTaxableAmount(earning, personId),
    });
  }
  return [...months].flatMap(([month, { paid, taxed }]) => {
    const transactions: TransactionInfo[] = [
      {
        happenedAt: getPayoutDate(month),
        amount: -Math.floor((taxed * TAX_PERCENT) / 100),
        reason: { kind: 'tax', month },
      },
      { happenedAt: getPayoutDate(month), amount: paid, reason: { kind: 'payout', month } },
    ];
    return transactions.filter(({ amount }) => amount);
  });
}

const SEED_WITHDRAWAL = { kind: 'withdrawal', bank: '招商银行', card: '6225880000000009' } as const;

/** Withdraws half of each past payout after three days, so that the seed data contain withdrawals. */
const getSeedWithdrawals = ({ startedAt }: BackendState, paid: TransactionInfo[]): TransactionInfo[] =>
  paid
    .filter(({ happenedAt, amount }) => amount > 0 && happenedAt + 3 * DAY < startedAt)
    .map(
      ({ happenedAt, amount }): TransactionInfo => ({
        happenedAt: happenedAt + 3 * DAY,
        amount: -Math.floor(amount / 2),
        reason: SEED_WITHDRAWAL,
      }),
    );

function getEarningTransactions(state: BackendState, personId: number): TransactionInfo[] {
  const paid = getPayouts(state, personId);
  return [...paid, ...getSeedWithdrawals(state, paid)];
}

const TRANSACTIONS_BY_CURRENCY: Record<
  Currency,
  (state: BackendState, personId: number) => TransactionInfo[]
> = {
  money: getEarningTransactions,
  points: (state, personId) => getPurchaseTransactions(state, personId, 'points'),
  growth: (state, personId) => getPurchaseTransactions(state, personId, 'growth'),
  certificate: () => [],
};

/** The initial balance of points and growth. Money has none, because all past earnings are calculated. */
function getOpeningBalance(state: BackendState, personId: number, currency: Currency): TransactionInfo[] {
  const { points = 0, growth = 0 } = state.people.find(({ id }) => id === personId) ?? {};
  const amount = currency === 'points' ? points : currency === 'growth' ? growth : 0;
  return amount ? [{ happenedAt: state.startedAt, amount, reason: { kind: 'opening' } }] : [];
}

/**
 * All transactions of a person in one currency until now, newest first. Balances and bills are calculated from them.
 */
export function getTransactions(state: BackendState, personId: number, currency: Currency): Transaction[] {
  const since = currency === 'money' ? 0 : state.startedAt;
  const following = TRANSACTIONS_BY_CURRENCY[currency](state, personId).filter(
    ({ happenedAt }) => happenedAt >= since && happenedAt <= state.now(),
  );
  const stored = state.ledger.transactions.filter(
    (one) => one.personId === personId && one.currency === currency,
  );
  return [...getOpeningBalance(state, personId, currency), ...following, ...stored]
    .sort((one, other) => other.happenedAt - one.happenedAt)
    .map((one, index, all): Transaction => ({ ...one, id: all.length - index, personId, currency }));
}

export const getBalance = (state: BackendState, personId: number, currency: Currency) =>
  getTransactions(state, personId, currency).reduce((sum, { amount }) => sum + amount, 0);

/** Commissions for paid orders that haven't been paid out yet. */
export const getUnsettledAmount = (state: BackendState, personId: number) =>
  getAllEarnings(state)
    .filter(({ status }) => status === 2 || status === 3)
    .reduce((sum, earning) => sum + getNetAmount(earning, personId), 0);
