/*
 * Sums earnings into the income figures of shops, employees and promoters. The exported income
 * functions take the earnings computed from the state, narrow them to one person and add up the
 * amounts of the wanted parts. What belongs to a month, still waits or is paid out is decided in
 * selected alone, and filtered uses the same rule for the lists behind the figures, so a figure
 * and its list agree. Sales sums take another path: they come from orders or from the monthly
 * sales per seller, not from earnings.
 */
import type { CommissionStatistics } from 'app/records/commission';
import type { SettleStatistic } from 'app/records/settlement';
import type { MallState } from '../../state';
import { monthOf, nextMonth, startOf } from '../months';
import { isEmployee, type Person } from '../people';
import { type Earning, earningsOfAll, type Part } from './earnings';
import { salesByMonth } from './grades';
import { movementsOf } from './movements';
import { promotersOf } from './promoting';
import { soldIn } from './sold';

export interface Selection {
  parts: readonly Part[];
  /** What belongs to these months, from the estimate on. */
  from?: number;
  /**
   * Exclusive, so an earning that ends at exactly this moment belongs to the next period. Both
   * bounds are needed: with only one of them, selected falls back to what is paid out, whatever
   * its month.
   */
  until?: number;
  /** Without months: what is paid out, or what still waits. */
  isSettled: boolean;
}

/** A figure and the list that it opens ask for the same. */
export function selected(earnings: Earning[], { parts, from, until, isSettled }: Selection): Earning[] {
  // An earning without an end gets 0, which lies before the start of any recent month, so it stays
  // out of the monthly figures but can still count as waiting.
  return earnings.filter(({ part, status, endsAt = 0 }) => {
    if (!parts.includes(part)) return false;
    // Bounds are ignored for what waits: status 2 or 3 is enough, whichever month the earning ends
    // in.
    if (!isSettled) return status === 2 || status === 3;
    if (from === undefined || until === undefined) return status === 4;
    // The status isn't looked at here, so an estimate counts in its month just like something paid
    // out. Whoever wants only paid earnings of a month has to filter by status first, as
    // monthlyIncome does.
    return from <= endsAt && endsAt < until;
  });
}

/** The months that people ask about, and what waits for its payout or has had it. */
function periodsAt(now: number) {
  const month = monthOf(now);
  // The moment just before `current` lies in the previous month, so `monthOf(current - 1)` finds
  // it across a change of year too. Last month ends where this month starts, so no earning falls
  // into both.
  const [current, next] = [startOf(month), startOf(nextMonth(month))];
  return {
    lastMonth: { isSettled: true, from: startOf(monthOf(current - 1)), until: current },
    thisMonth: { isSettled: true, from: current, until: next },
    waiting: { isSettled: false },
    paidOut: { isSettled: true },
  };
}

/**
 * Starts at 1 because filtered tests for truthiness: a 0 would mean no filter.
 */
export type FilterType = 1 | 2 | 3;

const FILTERS = { 1: 'thisMonth', 2: 'lastMonth', 3: 'waiting' } as const;

/** The earnings behind a figure; all of these parts without a filter. */
export const filtered = (
  earnings: Earning[],
  parts: readonly Part[],
  now: number,
  filterType?: FilterType,
) =>
  filterType
    ? selected(earnings, { parts, ...periodsAt(now)[FILTERS[filterType]] })
    : earnings.filter(({ part }) => parts.includes(part));

const total = (earnings: Earning[]) => earnings.reduce((sum, { amount }) => sum + amount, 0);

/** What somebody earned with these parts, by stage. */
function figures(earnings: Earning[], now: number, ...parts: Part[]) {
  // The four sums overlap and mustn't be added up. An earning of 500 with status 2 that ends this
  // month counts 500 in thisMonth and 500 in waiting; once its status is 4, it moves from waiting
  // to paidOut and stays in its month.
  const { lastMonth, thisMonth, waiting, paidOut } = periodsAt(now);
  return {
    lastMonth: total(selected(earnings, { parts, ...lastMonth })),
    thisMonth: total(selected(earnings, { parts, ...thisMonth })),
    waiting: total(selected(earnings, { parts, ...waiting })),
    paidOut: total(selected(earnings, { parts, ...paidOut })),
  };
}

/** Of the maker's goods, in a month or in a year. */
const makersSales = (state: MallState, { extra }: Person, period: string) =>
  state.book.orders
    .filter((order) => String(order.shopId) === extra.o2oShopId)
    .reduce((sum, order) => sum + soldIn(state, order, period, ({ isByStore }) => !isByStore), 0);

/** What a partner shop earns, and what it pays its promoters. */
export function shopIncome(state: MallState, owner: Person): SettleStatistic {
  // Read once, so that the figures below share the same month bounds.
  const now = state.now();
  const all = earningsOfAll(state);
  const mine = all.filter(({ personId }) => personId === owner.id);
  const of = (...parts: Part[]) => figures(mine, now, ...parts);
  // The whole includes the goods that the shop sells itself; partnerIncome leaves them out of its
  // own total.
  const [whole, own, contribution] = [
    of('goods', 'own', 'contribution', 'reward'),
    of('own'),
    of('contribution'),
  ];
  const [reward, goods] = [of('reward'), of('goods')];
  // What promoters get belongs to their personId, so it isn't in `mine`. The shop's side of it is
  // found by payerId instead.
  const paid = figures(
    all.filter(({ payerId }) => payerId === owner.id),
    now,
    'promoter',
  );
  // Oldest first, because the next line takes the results apart by position.
  const months = [monthOf(startOf(monthOf(now)) - 1), monthOf(now)];
  const [lastSales, sales] = months.map((month) => makersSales(state, owner, month));
  return {
    lastMonthTotalFee: whole.lastMonth,
    thisMonthTotalFee: whole.thisMonth,
    lastMonthRebate: own.lastMonth,
    thisMonthRebate: own.thisMonth,
    waitSettleRebate: own.waiting,
    sumAlreadyRebateFee: own.paidOut,
    lastMonthRetailerContributionRebate: contribution.lastMonth,
    thisMonthRetailerContributionRebate: contribution.thisMonth,
    waitSettleRetailerContributionRebate: contribution.waiting,
    lastMonthReward: reward.lastMonth,
    thisMonthReward: reward.thisMonth,
    waitSettleReward: reward.waiting,
    lastMonthPaymentRebate: paid.lastMonth,
    thisMonthPaymentRebate: paid.thisMonth,
    waitPaymentRebate: paid.waiting,
    lastMonthSaleFee: goods.lastMonth,
    thisMonthSaleFee: goods.thisMonth,
    waitMonthSaleFee: goods.waiting,
    lastMonthQuorvelSaleFee: lastSales,
    thisMonthQuorvelSaleFee: sales,
    monthSaleFee: sales,
    yearSaleFee: makersSales(state, owner, monthOf(now).slice(0, 4)),
  };
}

/** What a partner shop earns as a seller of the maker's goods. */
export function partnerIncome(state: MallState, owner: Person): CommissionStatistics {
  const now = state.now();
  const mine = earningsOfAll(state).filter(({ personId }) => personId === owner.id);
  const of = (...parts: Part[]) => figures(mine, now, ...parts);
  // No part 'goods' here: only what is earned by selling for the maker counts, so this total can
  // be lower than the one in shopIncome for the same owner.
  const [whole, sales, reward] = [
    of('own', 'contribution', 'reward'),
    of('own', 'contribution'),
    of('reward'),
  ];
  // The whole key asks makersSales for the month, its first four characters for the year.
  const month = monthOf(now);
  return {
    lastCumulateAll: whole.lastMonth,
    totalCommission: whole.thisMonth,
    lastMonthCommission: sales.lastMonth,
    commission: sales.thisMonth,
    waitCommission: sales.waiting,
    cumulateCommission: sales.paidOut,
    cumulateFee: makersSales(state, owner, month.slice(0, 4)),
    monthCumulateFee: makersSales(state, owner, month),
    lastMonthRecommendCommission: reward.lastMonth,
    recommendCommission: reward.thisMonth,
    waitRecommendCommission: reward.waiting,
  };
}

/** What an employee or a promoter earns at present. */
export function salesIncome(state: MallState, { id }: Person): CommissionStatistics {
  const now = state.now();
  const all = earningsOfAll(state);
  const mine = all.filter(({ personId }) => personId === id);
  const of = (...parts: Part[]) => figures(mine, now, ...parts);
  // Commission from promoted sales counts as the person's own here, while contributions and
  // rewards get figures of their own besides being in the whole.
  const [whole, own] = [of('own', 'promoter', 'contribution', 'reward'), of('own', 'promoter')];
  const [contribution, reward] = [of('contribution'), of('reward')];
  const sales = salesByMonth(state);
  const [last, current] = [monthOf(startOf(monthOf(now)) - 1), monthOf(now)];
  // The key has to be built just as salesByMonth builds it, seller id, space, month; a seller
  // without sales in that month has no entry and counts as 0.
  const soldBy = (sellerId: number, month: string) => sales.get(`${sellerId} ${month}`) ?? 0;
  const sold = soldBy(id, current);
  // Only employees who sold strictly more are counted, so equal sales share a rank: with 500, 300
  // and 300 the ranks are 1, 2 and 2. Somebody without sales this month gets no rank at all.
  const better = state.people.filter((person) => isEmployee(person) && soldBy(person.id, current) > sold);
  return {
    lastCumulateAll: whole.lastMonth,
    totalCommission: whole.thisMonth,
    lastMonthCommission: own.lastMonth,
    commission: own.thisMonth,
    waitCommission: own.waiting,
    lastMonthCumulateFee: soldBy(id, last),
    monthCumulateFee: sold,
    monthRank: sold ? better.length + 1 : undefined,
    retailerLastMonthCommission: contribution.lastMonth,
    retailerCommission: contribution.thisMonth,
    retailerWaitCommission: contribution.waiting,
    retailerFee: promotersOf(state, id).reduce((sum, { refererId }) => sum + soldBy(refererId, current), 0),
    lastMonthRecommendCommission: reward.lastMonth,
    recommendCommission: reward.thisMonth,
    waitRecommendCommission: reward.waiting,
  };
}

/** What a month brought that is paid out; nothing for one that isn't. */
export function monthlyIncome(state: MallState, person: Person, month: string): CommissionStatistics {
  const { id, extra } = person;
  const [from, until] = [startOf(month), startOf(nextMonth(month))];
  // The status has to be checked here, since selected doesn't check it once months are given;
  // otherwise estimates would show up as paid income.
  const mine = earningsOfAll(state).filter(({ personId, status }) => personId === id && status === 4);
  const of = (...parts: Part[]) => total(selected(mine, { parts, isSettled: true, from, until }));
  const moved = movementsOf(state, id, 'money');
  // The tax movement is negative, as it lowers the balance. That is why taxAmount turns the sign
  // round and finalCommission adds it: 1000 before tax gives a movement of -30, a taxAmount of 30
  // and a final 970. A month without such a movement counts as untaxed.
  const tax = moved.find(({ why }) => why.kind === 'tax' && why.month === month)?.amount ?? 0;
  // Part 'goods' is missing because payouts doesn't tax it either; the tax and the sum it is taken
  // from cover the same parts.
  const beforeTaxAmount = of('own', 'promoter', 'contribution', 'reward');
  return {
    commission: of('own', 'promoter'),
    retailerCommission: of('contribution'),
    recommendCommission: of('reward'),
    monthCumulateFee: extra.o2oShopId
      ? makersSales(state, person, month)
      : (salesByMonth(state).get(`${id} ${month}`) ?? 0),
    adjustAmount: 0,
    beforeTaxAmount,
    taxAmount: -tax,
    finalCommission: beforeTaxAmount + tax,
  };
}
