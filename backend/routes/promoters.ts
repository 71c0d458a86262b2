/*
 * Gives users access to their promoters, to applications, to commission orders and to the rules
 * text. Where a route concerns a user's own data, the ID comes from requireUser and not from the
 * request's fields, and is passed on to the commission functions; lists are cut into pages by
 * paginate. The four order routes share one helper and differ in whose earnings they select and in
 * whether orders or refunds are built from them.
 */
import type { PushRule } from 'app/domain/retailer';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { parseDate } from '../domain/beijingTime';
import { getAllEarnings } from '../domain/commissions/earnings';
import { filterByPeriod } from '../domain/commissions/income';
import { GRADE_THRESHOLDS, toRankInfo } from '../domain/commissions/promoterGrades';
import {
  decideApplication,
  endAssignment,
  getPromoterApplications,
  getPromoters,
} from '../domain/commissions/promoters';
import { getShareOrders, getShareRefunds } from '../domain/commissions/shareOrders';
import { getRulesPageUrl } from '../images/imageUrls';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

export function promoterRoutes(app: FastifyInstance) {
  /** Returns nothing for users who aren't promoters. */
  app.get('/api/quorvel/retailer/rank', (request) => {
    const { id, isRetailer } = requireUser(request);
    if (!isRetailer) return undefined;
    return toRankInfo(app.state, id);
  });

  app.get('/api/quorvel/retailer/audit/pagingAuditing', (request) => {
    // Without a key the search text is empty. The remaining fields go to paginate unchanged.
    const { key = '', ...page } = parseFields(request.query, { ...PAGE_FIELDS, key: optional(text) });
    return paginate(getPromoterApplications(app.state, requireUser(request).id, key), page);
  });

  app.put('/api/quorvel/retailer/audit/approval', (request) => {
    const decision = parseFields(request.body, { id: integer, auditStatus: oneOf(1, -1), reason: text });
    // Only 1 and -1 get past the parsing, so anything that isn't an approval is a refusal.
    decideApplication(app.state, requireUser(request).id, decision.id, decision.auditStatus === 1);
    return true;
  });

  app.get('/api/quorvel/retailer/relation/underPaging', (request) => {
    const { startAt, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      startAt: optional(nonEmptyText),
    });
    // Without startAt, from stays undefined and getPromoters gets no start date.
    const from = startAt ? parseDate(startAt) : undefined;
    return paginate(getPromoters(app.state, requireUser(request).id, from), page);
  });

  app.post('/api/quorvel/retailer/relation/delete', (request) => {
    const { relationId } = parseFields(request.query, { relationId: integer });
    endAssignment(app.state, requireUser(request).id, relationId);
    return true;
  });

  const ORDERS = { ...PAGE_FIELDS, filterType: optional(oneOf(1, 2, 3)), referType: optional(oneOf(9)) };
  /** The orders of the user's promoters. `isPayer` selects those whose commission the user's shop has to pay. */
  const orders = (request: FastifyRequest, rowsOf: typeof getShareOrders, isPayer: boolean) => {
    const { filterType, ...page } = parseFields(request.query, ORDERS);
    const { id } = requireUser(request);
    const all = getAllEarnings(app.state);
    // An earning has two sides. With payerId 5 and personId 8, user 5 finds it through the
    // commission routes and user 8 through the retailer routes, as far as its kind and period
    // match.
    const own = all.filter((one) => (isPayer ? one.payerId : one.personId) === id);
    const kind = isPayer ? 'promoter' : 'contribution';
    // rowsOf gets the earnings of all users as well as the user's own selection, so the two
    // arguments must not be swapped.
    return paginate(rowsOf(app.state, all, filterByPeriod(own, [kind], app.state.now(), filterType)), page);
  };
  app.get('/api/quorvel/share/retailer/orders', (request) => orders(request, getShareOrders, false));
  app.get('/api/quorvel/share/retailer/refunds', (request) => orders(request, getShareRefunds, false));
  app.get('/api/quorvel/share/commission/orders', (request) => orders(request, getShareOrders, true));
  app.get('/api/quorvel/share/commission/refunds', (request) => orders(request, getShareRefunds, true));

  app.get('/api/quorvel/share/push/rule/push_person_rule_pc', (): PushRule => {
    // The thresholds are divided by 100 to be shown in yuan: 500000 would read 5000元. Taking them
    // from GRADE_THRESHOLDS keeps the text in step when a threshold is changed.
    const { senior, staying } = GRADE_THRESHOLDS;
    const value = getRulesPageUrl(
      '曜推客规则',
      '分享好家电，成交得佣金',
      '成为曜推客：由微店店主或商家邀请，审核通过后生效',
      `晋级高级曜推客：当月销售额满${senior / 100}元，次月1日晋级`,
      `保持高级曜推客：当月销售额不满${staying / 100}元，次月降为初级`,
      '佣金怎么算：用户实际付款 × 产品佣金比例',
      '佣金何时到账：售后期结束后，次月10日结算到钱包',
      '退货怎么办：退货退款后，对应的佣金同时取消',
    );
    return { values: [{ value }] };
  });
}
