import type { CommissionStatistics } from 'app/domain/commission';
import type { SettleStatistic } from 'app/domain/shopIncome';
import type { BackendState } from '../../state';
import { isEmployee, type Person } from '../accounts/people';
import { getMonthStart, getNextMonth, toMonth } from '../months';
import { getTransactions } from '../wallet/transactionHistory';
import { type Earning, type EarningKind, getAllEarnings } from './earnings';
import { getSalesFee } from './periodSales';
import { getSalesByMonth } from './promoterGrades';
import { getPromoters } from './promoters';

export interface EarningFilter {
  kinds: readonly EarningKind[];
  /**
   * Selects the earnings whose after-sales period ends between `from` and `until`, including expected ones. Set both or
   * neither.
   */
  from?: number;
  until?: number;
  /**
   * If false, selects all pending earnings, whatever the period. If true, selects those of the period or, without a
   * period, all that are paid out.
   */
  isSettled: boolean;
}

/** Selects the earnings behind a figure. Use it for the list that the figure opens too, so that both always match. */
export function filterEarnings(
  earnings: Earning[],
  { kinds, from, until, isSettled }: EarningFilter,
): Earning[] {
  return earnings.filter(({ kind, status, endsAt = 0 }) => {
    if (!kinds.includes(kind)) return false;
    if (!isSettled) return status === 2 || status === 3;
    if (from === undefined || until === undefined) return status === 4;
    return from <= endsAt && endsAt < until;
  });
}

/** The periods for which the app shows figures: two months, and all pending or paid earnings. */
function getPeriods(now: number) {
  const month = toMonth(now);
  const [current, next] = [getMonthStart(month), getMonthStart(getNextMonth(month))];
  return {
    lastMonth: { isSettled: true, from: getMonthStart(toMonth(current - 1)), until: current },
    thisMonth: { isSettled: true, from: current, until: next },
    waiting: { isSettled: false },
    paidOut: { isSettled: true },
  };
}

export type PeriodFilter = 1 | 2 | 3;

const FILTERS = { 1: 'thisMonth', 2: 'lastMonth', 3: 'waiting' } as const;

/** Selects the earnings of these kinds in one period, or all of them if there is no filter. */
export const filterByPeriod = (
  earnings: Earning[],
  kinds: readonly EarningKind[],
  now: number,
  filterType?: PeriodFilter,
) =>
  filterType
    ? filterEarnings(earnings, { kinds, ...getPeriods(now)[FILTERS[filterType]] })
    : earnings.filter(({ kind }) => kinds.includes(kind));

const sumAmounts = (earnings: Earning[]) => earnings.reduce((sum, { amount }) => sum + amount, 0);

/** The sum of these kinds of earnings for each period. */
function sumByPeriod(earnings: Earning[], now: number, ...kinds: EarningKind[]) {
  const { lastMonth, thisMonth, waiting, paidOut } = getPeriods(now);
  return {
    lastMonth: sumAmounts(filterEarnings(earnings, { kinds, ...lastMonth })),
    thisMonth: sumAmounts(filterEarnings(earnings, { kinds, ...thisMonth })),
    waiting: sumAmounts(filterEarnings(earnings, { kinds, ...waiting })),
    paidOut: sumAmounts(filterEarnings(earnings, { kinds, ...paidOut })),
  };
}

/** The sales of the brand's items in a partner shop, in a month or a year. */
const getBrandSales = (state: BackendState, { extra }: Person, period: string) =>
  state.ledger.orders
    .filter((order) => String(order.shopId) === extra.o2oShopId)
    .reduce(
      (sum, order) => sum + getSalesFee(state, order, period, ({ isShippedByStore }) => !isShippedByStore),
      0,
    );

/** The income of a partner shop, and what it pays to its promoters. */
export function getShopIncome(state: BackendState, owner: Person): SettleStatistic {
  const now = state.now();
  const all = getAllEarnings(state);
  const mine = all.filter(({ personId }) => personId === owner.id);
  const sumKinds = (...kinds: EarningKind[]) => sumByPeriod(mine, now, ...kinds);
  const [total, own, contribution] = [
    sumKinds('goods', 'own', 'contribution', 'reward'),
    sumKinds('own'),
    sumKinds('contribution'),
  ];
  const [reward, goods] = [sumKinds('reward'), sumKinds('goods')];
  const paid = sumByPeriod(
    all.filter(({ payerId }) => payerId === owner.id),
    now,
    'promoter',
  );
  const months = [toMonth(getMonthStart(toMonth(now)) - 1), toMonth(now)];
  const [lastSales, sales] = months.map((month) => getBrandSales(state, owner, month));
  return {
    lastMonthTotalFee: total.lastMonth,
    thisMonthTotalFee: total.thisMonth,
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
    yearSaleFee: getBrandSales(state, owner, toMonth(now).slice(0, 4)),
  };
}

/** The commissions of a partner shop for selling the brand's items. */
export function getPartnerIncome(state: BackendState, owner: Person): CommissionStatistics {
  const now = state.now();
  const mine = getAllEarnings(state).filter(({ personId }) => personId === owner.id);
  const sumKinds = (...kinds: EarningKind[]) => sumByPeriod(mine, now, ...kinds);
  const [total, sales, reward] = [
    sumKinds('own', 'contribution', 'reward'),
    sumKinds('own', 'contribution'),
    sumKinds('reward'),
  ];
  const month = toMonth(now);
  return {
    lastCumulateAll: total.lastMonth,
    totalCommission: total.thisMonth,
    lastMonthCommission: sales.lastMonth,
    commission: sales.thisMonth,
    waitCommission: sales.waiting,
    cumulateCommission: sales.paidOut,
    cumulateFee: getBrandSales(state, owner, month.slice(0, 4)),
    monthCumulateFee: getBrandSales(state, owner, month),
    lastMonthRecommendCommission: reward.lastMonth,
    recommendCommission: reward.thisMonth,
    waitRecommendCommission: reward.waiting,
  };
}

/** The current income of an employee or a promoter. */
export function getSellerIncome(state: BackendState, { id }: Person): CommissionStatistics {
  const now = state.now();
  const all = getAllEarnings(state);
  const mine = all.filter(({ personId }) => personId === id);
  const sumKinds = (...kinds: EarningKind[]) => sumByPeriod(mine, now, ...kinds);
  const [total, own] = [sumKinds('own', 'promoter', 'contribution', 'reward'), sumKinds('own', 'promoter')];
  const [contribution, reward] = [sumKinds('contribution'), sumKinds('reward')];
  const sales = getSalesByMonth(state);
  const [last, current] = [toMonth(getMonthStart(toMonth(now)) - 1), toMonth(now)];
  const soldBy = (sellerId: number, month: string) => sales.get(`${sellerId} ${month}`) ?? 0;
  const sold = soldBy(id, current);
  const better = state.people.filter((person) => isEmployee(person) && soldBy(person.id, current) > sold);
  return {
    lastCumulateAll: total.lastMonth,
    totalCommission: total.thisMonth,
    lastMonthCommission: own.lastMonth,
    commission: own.thisMonth,
    waitCommission: own.waiting,
    lastMonthCumulateFee: soldBy(id, last),
    monthCumulateFee: sold,
    monthRank: sold ? better.length + 1 : undefined,
    retailerLastMonthCommission: contribution.lastMonth,
    retailerCommission: contribution.thisMonth,
    retailerWaitCommission: contribution.waiting,
    retailerFee: getPromoters(state, id).reduce((sum, { refererId }) => sum + soldBy(refererId, current), 0),
    lastMonthRecommendCommission: reward.lastMonth,
    recommendCommission: reward.thisMonth,
    waitRecommendCommission: reward.waiting,
  };
}

/** The income of a month after its payout. All figures are 0 before. */
export function getMonthlyIncome(state: BackendState, person: Person, month: string): CommissionStatistics {
  const { id, extra } = person;
  const [from, until] = [getMonthStart(month), getMonthStart(getNextMonth(month))];
  const mine = getAllEarnings(state).filter(({ personId, status }) => personId === id && status === 4);
  const sumKinds = (...kinds: EarningKind[]) =>
    sumAmounts(filterEarnings(mine, { kinds, isSettled: true, from, until }));
  const moved = getTransactions(state, id, 'money');
  const tax = moved.find(({ reason }) => reason.kind === 'tax' && reason.month === month)?.amount ?? 0;
  const beforeTaxAmount = sumKinds('own', 'promoter', 'contribution', 'reward');
  return {
    commission: sumKinds('own', 'promoter'),
    retailerCommission: sumKinds('contribution'),
    recommendCommission: sumKinds('reward'),
    monthCumulateFee: extra.o2oShopId
      ? getBrandSales(state, person, month)
      : (getSalesByMonth(state).get(`${id} ${month}`) ?? 0),
    adjustAmount: 0,
    beforeTaxAmount,
    taxAmount: -tax,
    finalCommission: beforeTaxAmount + tax,
  };
}
