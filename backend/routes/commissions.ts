import type { MonthlySettlement, SalesRankEntry } from 'app/records/commission';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { calendarMonth, fields, flag, integer, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { receiptPicture, rulePicture } from '../pictures/address';
import { type Earning, earningsOfAll, MEMBER_REWARD, type Part } from '../records/ledger/earnings';
import { filtered, monthlyIncome, partnerIncome } from '../records/ledger/income';
import { memberRewards, rewardRefunds } from '../records/ledger/memberRewards';
import { keptOf, ownPartOf } from '../records/ledger/refundable';
import { shareOrders, shareRefunds } from '../records/ledger/shareOrders';
import { payoutOf } from '../records/months';
import { isEmployee, type Person, personById } from '../records/people';
import { partnerCommissions, productCommissions } from '../records/productCommissions';
import { member } from '../session';

const FILTER = { filterType: optional(oneOf(1, 2, 3)) };
const PROMOTER = 9;

const RULES = [
  ['佣金怎么算', '佣金 = 用户实际付款 × 产品佣金比例'],
  ['什么时候到账', '售后期结束后，次月10日结算到钱包'],
  ['退货怎么办', '退货退款后，对应的佣金同时取消'],
];

/** Commissions of the sales network: the orders behind them, past months, and what pays how much. */
export function commissionCalls(app: FastifyInstance) {
  const mineOf = ({ id }: Person, all: Earning[]) => all.filter(({ personId }) => personId === id);

  const sales = (request: FastifyRequest, rowsOf: typeof shareOrders) => {
    const { filterType, refererType, orderId, ...page } = fields(request.query, {
      ...PAGE,
      ...FILTER,
      init: optional(flag),
      refererType: optional(oneOf(PROMOTER)),
      orderId: optional(integer),
    });
    const all = earningsOfAll(app.state);
    // A member's reward leads to its order, whatever else that earned.
    const parts: Part[] = [
      ...(refererType ? [] : ['own' as const]),
      'promoter',
      ...(orderId ? ['reward' as const] : []),
    ];
    const chosen = filtered(mineOf(member(request), all), parts, app.state.now(), filterType);
    const rows = rowsOf(
      app.state,
      all,
      chosen.filter(({ order }) => !orderId || order.id === orderId),
    );
    return pageOf(rows, page);
  };
  app.get('/api/quorvel/share/orders', (request) => sales(request, shareOrders));
  app.get('/api/quorvel/share/refunds', (request) => sales(request, shareRefunds));

  const partnerSales = (request: FastifyRequest, rowsOf: typeof shareOrders) => {
    const { filterType, channel, buyerId, orderId, buyerName, ...page } = fields(request.query, {
      ...PAGE,
      ...FILTER,
      buyerName: optional(text),
      channel: optional(oneOf(1, 3, 4, 5, 6)),
      buyerId: optional(integer),
      orderId: optional(integer),
      currentTab: optional(oneOf(0, 1)),
    });
    const all = earningsOfAll(app.state);
    const parts: Part[] = ['own', 'contribution', ...(orderId || buyerId ? ['reward' as const] : [])];
    const chosen = filtered(mineOf(member(request), all), parts, app.state.now(), filterType).filter(
      ({ order }) =>
        (!channel || order.channel === channel) &&
        (!buyerId || order.buyerId === buyerId) &&
        (!orderId || order.id === orderId) &&
        (!buyerName || personById(app.state.people, order.buyerId).mobile.includes(buyerName)),
    );
    return pageOf(rowsOf(app.state, all, chosen), page);
  };
  app.get('/api/quorvel/share/o2o/orders', (request) => partnerSales(request, shareOrders));
  app.get('/api/quorvel/share/o2o/refunds', (request) => partnerSales(request, shareRefunds));

  app.get('/api/quorvel/share/o2o/statistics', (request) => partnerIncome(app.state, member(request)));

  /** Employees by what is due to them for this month. */
  app.get('/api/quorvel/share/orders/rank', (request): SalesRankEntry[] => {
    member(request);
    const all = earningsOfAll(app.state);
    return app.state.people
      .filter((person) => isEmployee(person) && person.state !== 'resigned')
      .map((person) => {
        const due = filtered(mineOf(person, all), ['own', 'contribution'], app.state.now(), 1);
        return {
          referer: person.username,
          fee: due.reduce(
            (sum, { order, line }) => sum + (line ? ownPartOf(order, line, keptOf(app.state, order)) : 0),
            0,
          ),
          commission: due.reduce((sum, { amount }) => sum + amount, 0),
        };
      })
      .filter(({ commission }) => commission > 0)
      .sort((one, other) => other.commission - one.commission);
  });

  const isPaidOut = (month: string) => payoutOf(month) <= app.state.now();

  /** One row for a month that sold something or was paid out. */
  const settlements = (request: FastifyRequest) => {
    const { settleMonth } = fields(request.query, { settleMonth: calendarMonth });
    const income = monthlyIncome(app.state, member(request), settleMonth);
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
    return pageOf(row.cumulateFee || row.beforeTaxAmount ? [row] : [], {});
  };
  app.get('/api/quorvel/share/settle/paging', settlements);
  app.get('/api/quorvel/share/o2o/settle/paging', settlements);

  /** The address of a picture, as plain text. */
  app.get('/api/quorvel/share/payment/receipt', (request, reply) => {
    const { settleMonth } = fields(request.query, { settleMonth: calendarMonth });
    const { realName } = member(request);
    const { finalCommission = 0 } = monthlyIncome(app.state, member(request), settleMonth);
    reply.type('text/plain');
    if (!isPaidOut(settleMonth) || !finalCommission) return '';
    return receiptPicture(settleMonth, realName, (finalCommission / 100).toFixed(2));
  });

  const products = (request: FastifyRequest, isPromoter: boolean) => {
    const { itemName = '', ...page } = fields(request.query, { ...PAGE, itemName: optional(text) });
    return pageOf(productCommissions(app.state, member(request), itemName.trim(), isPromoter), page);
  };
  app.get('/api/quorvel/commission/paging', (request) => products(request, false));
  app.get('/api/quorvel/commission/push/paging', (request) => products(request, true));
  app.get('/api/quorvel/o2o/commission/paging', (request) => {
    const {
      itemName = '',
      shopId,
      ...page
    } = fields(request.query, { ...PAGE, itemName: optional(text), shopId: optional(text) });
    if (!shopId || member(request).extra.o2oShopId !== shopId) throw new HttpError(403, '没有权限');
    return pageOf(partnerCommissions(app.state, itemName.trim()), page);
  });

  const REWARDS = {
    ...PAGE,
    ...FILTER,
    currentTab: optional(oneOf(0, 1)),
    pull: optional(flag),
    refererType: optional(oneOf(3)),
  };
  const rewards = (request: FastifyRequest, rowsOf: typeof memberRewards) => {
    const { filterType, ...page } = fields(request.query, REWARDS);
    return pageOf(rowsOf(app.state, member(request), filterType), page);
  };
  for (const path of ['/api/quorvel/share/seller', '/api/quorvel/retailer/share/seller'])
    app.get(`${path}/settles/paging`, (request) => rewards(request, memberRewards));
  app.get('/api/quorvel/share/seller/refunds/paging', (request) => rewards(request, rewardRefunds));
  app.get('/api/quorvel/retailer/share/seller/refunds/settles/paging', (request) =>
    rewards(request, rewardRefunds),
  );
  app.get('/api/quorvel/member/reward/info', () => ({ minPrice: MEMBER_REWARD.minPrice }));

  app.get('/api/quorvel/share/rule', () => ({
    values: RULES.map(([title, line]) => ({ value: rulePicture(title, line) })),
  }));
  app.get('/api/quorvel/share/o2o/rule', () => ({
    value: RULES.map(([title, line]) => `<h3>${title}</h3><p>${line}。</p>`).join(''),
  }));
}
