/*
 * Answers requests about commissions: sales and refunds with their earnings, an employee ranking,
 * monthly settlements, receipts, rates of items and member rewards. The sales lists load all
 * earnings, narrow them to one person, filter them by kind and period, and turn them into rows
 * that are paginated. Paired routes share a helper and differ in the row function they pass, such
 * as `getShareOrders` or `getShareRefunds`. Settlements and receipts both read `getMonthlyIncome`,
 * so their amounts have the same source.
 */
import type { MonthlySettlement, SalesRankEntry } from 'app/domain/commission';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findPerson, isEmployee, type Person } from '../domain/accounts/people';
import { getLineFee, getRemaindersAt } from '../domain/afterSales/refundable';
import {
  type Earning,
  type EarningKind,
  getAllEarnings,
  MEMBER_REWARD,
} from '../domain/commissions/earnings';
import { filterByPeriod, getMonthlyIncome, getPartnerIncome } from '../domain/commissions/income';
import { getMemberRewards, getRewardRefunds } from '../domain/commissions/memberRewards';
import { getPartnerCommissions, getProductCommissions } from '../domain/commissions/productCommissions';
import { getShareOrders, getShareRefunds } from '../domain/commissions/shareOrders';
import { getPayoutDate } from '../domain/months';
import { HttpError } from '../httpError';
import { getReceiptImageUrl, getRuleImageUrl } from '../images/imageUrls';
import { PAGE_FIELDS, paginate } from '../pagination';
import { calendarMonth, flag, integer, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

const FILTER = { filterType: optional(oneOf(1, 2, 3)) };
/**
 * The only `refererType` that `sales` accepts. Sending it drops the kind 'own' and leaves the
 * earnings of kind 'promoter'. Together with an `orderId`, the kinds are 'promoter' and 'reward'.
 */
const PROMOTER = 9;

const RULES = [
  ['佣金怎么算', '佣金 = 用户实际付款 × 产品佣金比例'],
  ['什么时候到账', '售后期结束后，次月10日结算到钱包'],
  ['退货怎么办', '退货退款后，对应的佣金同时取消'],
];

/** The commissions of employees, partner shops and promoters: orders, monthly settlements and the rates of items. */
export function commissionRoutes(app: FastifyInstance) {
  const mineOf = ({ id }: Person, all: Earning[]) => all.filter(({ personId }) => personId === id);

  // Serves both orders and refunds. `rowsOf` receives all earnings besides the selected ones, so
  // it can also look at those of other people.
  const sales = (request: FastifyRequest, rowsOf: typeof getShareOrders) => {
    const { filterType, refererType, orderId, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      ...FILTER,
      init: optional(flag),
      refererType: optional(oneOf(PROMOTER)),
      orderId: optional(integer),
    });
    const all = getAllEarnings(app.state);
    // If the app requests a single order, include its member reward, because the list of rewards links to it.
    const kinds: EarningKind[] = [
      ...(refererType ? [] : ['own' as const]),
      'promoter',
      ...(orderId ? ['reward' as const] : []),
    ];
    // The period applies before the order filter below, so a single order is found only if it also
    // matches `filterType`. A missing `orderId` or 0 leaves the selection as it is.
    const selected = filterByPeriod(mineOf(requireUser(request), all), kinds, app.state.now(), filterType);
    const rows = rowsOf(
      app.state,
      all,
      selected.filter(({ order }) => !orderId || order.id === orderId),
    );
    return paginate(rows, page);
  };
  app.get('/api/quorvel/share/orders', (request) => sales(request, getShareOrders));
  app.get('/api/quorvel/share/refunds', (request) => sales(request, getShareRefunds));

  const partnerSales = (request: FastifyRequest, rowsOf: typeof getShareOrders) => {
    const { filterType, channel, buyerId, orderId, buyerName, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      ...FILTER,
      buyerName: optional(text),
      channel: optional(oneOf(1, 3, 4, 5, 6)),
      buyerId: optional(integer),
      orderId: optional(integer),
      currentTab: optional(oneOf(0, 1)),
    });
    const all = getAllEarnings(app.state);
    // Rewards are added only when the request narrows the list to one order or one buyer. Without
    // these filters, the list has just the kinds 'own' and 'contribution'.
    const kinds: EarningKind[] = ['own', 'contribution', ...(orderId || buyerId ? ['reward' as const] : [])];
    const selected = filterByPeriod(
      mineOf(requireUser(request), all),
      kinds,
      app.state.now(),
      filterType,
    ).filter(
      ({ order }) =>
        (!channel || order.channel === channel) &&
        (!buyerId || order.buyerId === buyerId) &&
        (!orderId || order.id === orderId) &&
        (!buyerName || findPerson(app.state.people, order.buyerId).mobile.includes(buyerName)),
    );
    return paginate(rowsOf(app.state, all, selected), page);
  };
  app.get('/api/quorvel/share/o2o/orders', (request) => partnerSales(request, getShareOrders));
  app.get('/api/quorvel/share/o2o/refunds', (request) => partnerSales(request, getShareRefunds));

  app.get('/api/quorvel/share/o2o/statistics', (request) =>
    getPartnerIncome(app.state, requireUser(request)),
  );

  /** Ranks employees by their sales of this month. */
  app.get('/api/quorvel/share/orders/rank', (request): SalesRankEntry[] => {
    // Only requires a login. The ranking doesn't depend on who asks.
    requireUser(request);
    const all = getAllEarnings(app.state);
    // Resigned employees are left out, and so is anyone whose commission for the period isn't
    // above 0. The highest commission comes first.
    return app.state.people
      .filter((person) => isEmployee(person) && person.state !== 'resigned')
      .map((person) => {
        // Earnings of the kinds 'promoter' and 'reward' don't count towards the ranking.
        const due = filterByPeriod(mineOf(person, all), ['own', 'contribution'], app.state.now(), 1);
        return {
          referer: person.username,
          fee: due.reduce(
            (sum, { order, line }) =>
              sum + (line ? getLineFee(order, line, getRemaindersAt(app.state, order)) : 0),
            0,
          ),
          commission: due.reduce((sum, { amount }) => sum + amount, 0),
        };
      })
      .filter(({ commission }) => commission > 0)
      .sort((one, other) => other.commission - one.commission);
  });

  // True from the payout date on, including the exact moment.
  const isPaidOut = (month: string) => getPayoutDate(month) <= app.state.now();

  /**
   * Returns the month's settlement as a list with one row, or with none if the month had neither sales nor a payout.
   */
  const settlements = (request: FastifyRequest) => {
    const { settleMonth } = parseFields(request.query, { settleMonth: calendarMonth });
    const income = getMonthlyIncome(app.state, requireUser(request), settleMonth);
    // Fields that the month's income lacks count as 0, except `recommendCommission`, which may
    // stay undefined. The row adds up two commissions: 300 and a retailer commission of 200 are
    // shown as 500.
    const { commission = 0, retailerCommission = 0, recommendCommission, monthCumulateFee = 0 } = income;
    const row: MonthlySettlement = {
      settleMonth,
      commission: commission + retailerCommission,
      recommendCommission,
      cumulateFee: monthCumulateFee,
      monthCumulateFeeWithoutVip: monthCumulateFee,
      adjustAmount: income.adjustAmount ?? 0,
      beforeTaxAmount: income.beforeTaxAmount ?? 0,
      taxAmount: income.taxAmount ?? 0,
      finalCommission: income.finalCommission ?? 0,
    };
    // A month without sales still gets its row if it has an amount before tax, for example from an
    // adjustment. The empty page options suit a list of at most one row.
    return paginate(row.cumulateFee || row.beforeTaxAmount ? [row] : [], {});
  };
  app.get('/api/quorvel/share/settle/paging', settlements);
  app.get('/api/quorvel/share/o2o/settle/paging', settlements);

  /** The URL of the receipt's image, as plain text. */
  app.get('/api/quorvel/share/payment/receipt', (request, reply) => {
    const { settleMonth } = parseFields(request.query, { settleMonth: calendarMonth });
    const { realName } = requireUser(request);
    const { finalCommission = 0 } = getMonthlyIncome(app.state, requireUser(request), settleMonth);
    reply.type('text/plain');
    // The answer is an empty text until the month is paid out, and also if the final commission is
    // 0 or missing.
    if (!isPaidOut(settleMonth) || !finalCommission) return '';
    // The commission is divided by 100 and written with two decimals, so 12345 appears on the
    // receipt as 123.45.
    return getReceiptImageUrl(settleMonth, realName, (finalCommission / 100).toFixed(2));
  });

  // Lists the rates for both sales and promoters; `isPromoter` tells `getProductCommissions` which
  // are wanted. A missing name becomes an empty search text.
  const products = (request: FastifyRequest, isPromoter: boolean) => {
    const { itemName = '', ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      itemName: optional(text),
    });
    return paginate(
      getProductCommissions(app.state, requireUser(request), itemName.trim(), isPromoter),
      page,
    );
  };
  app.get('/api/quorvel/commission/paging', (request) => products(request, false));
  app.get('/api/quorvel/commission/push/paging', (request) => products(request, true));
  app.get('/api/quorvel/o2o/commission/paging', (request) => {
    const {
      itemName = '',
      shopId,
      ...page
    } = parseFields(request.query, { ...PAGE_FIELDS, itemName: optional(text), shopId: optional(text) });
    // `shopId` is parsed as text because it is compared strictly with the user's `o2oShopId`.
    // Checking for a missing ID first matters: otherwise a user without a shop would pass, since
    // undefined equals undefined.
    if (!shopId || requireUser(request).extra.o2oShopId !== shopId) throw new HttpError(403, '没有权限');
    return paginate(getPartnerCommissions(app.state, itemName.trim()), page);
  });

  const REWARDS = {
    ...PAGE_FIELDS,
    ...FILTER,
    currentTab: optional(oneOf(0, 1)),
    pull: optional(flag),
    refererType: optional(oneOf(3)),
  };
  // Only `filterType` affects which rewards are selected. `rowsOf` decides whether the rows are
  // rewards or their refunds.
  const rewards = (request: FastifyRequest, rowsOf: typeof getMemberRewards) => {
    const { filterType, ...page } = parseFields(request.query, REWARDS);
    return paginate(rowsOf(app.state, requireUser(request), filterType), page);
  };
  // Both paths share one handler, so a change to it affects both.
  for (const path of ['/api/quorvel/share/seller', '/api/quorvel/retailer/share/seller'])
    app.get(`${path}/settles/paging`, (request) => rewards(request, getMemberRewards));
  app.get('/api/quorvel/share/seller/refunds/paging', (request) => rewards(request, getRewardRefunds));
  app.get('/api/quorvel/retailer/share/seller/refunds/settles/paging', (request) =>
    rewards(request, getRewardRefunds),
  );
  app.get('/api/quorvel/member/reward/info', () => ({ minPrice: MEMBER_REWARD.minPrice }));

  // The same `RULES` are served twice: here as one image URL per rule, and below as a single HTML
  // text.
  app.get('/api/quorvel/share/rule', () => ({
    values: RULES.map(([title, line]) => ({ value: getRuleImageUrl(title, line) })),
  }));
  app.get('/api/quorvel/share/o2o/rule', () => ({
    value: RULES.map(([title, line]) => `<h3>${title}</h3><p>${line}。</p>`).join(''),
  }));
}
