import type { PushRule } from 'app/records/retailer';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, nonEmptyText, oneOf, optional, text } from '../fields';
import { PAGE, pageOf } from '../paging';
import { rulesPicture } from '../pictures/address';
import { earningsOfAll } from '../records/ledger/earnings';
import { rankOf, SALES_FOR } from '../records/ledger/grades';
import { filtered } from '../records/ledger/income';
import { applicationsTo, decideOn, endTie, promotersOf } from '../records/ledger/promoting';
import { shareOrders, shareRefunds } from '../records/ledger/shareOrders';
import { beginningOf } from '../records/wallClock';
import { member } from '../session';

export function promoterCalls(app: FastifyInstance) {
  /** Nothing for somebody who promotes nothing. */
  app.get('/api/quorvel/retailer/rank', (request) => {
    const { id, isRetailer } = member(request);
    if (!isRetailer) return undefined;
    return rankOf(app.state, id);
  });

  app.get('/api/quorvel/retailer/audit/pagingAuditing', (request) => {
    const { key = '', ...page } = fields(request.query, { ...PAGE, key: optional(text) });
    return pageOf(applicationsTo(app.state, member(request).id, key), page);
  });

  app.put('/api/quorvel/retailer/audit/approval', (request) => {
    const decision = fields(request.body, { id: integer, auditStatus: oneOf(1, -1), reason: text });
    decideOn(app.state, member(request).id, decision.id, decision.auditStatus === 1);
    return true;
  });

  app.get('/api/quorvel/retailer/relation/underPaging', (request) => {
    const { startAt, ...page } = fields(request.query, { ...PAGE, startAt: optional(nonEmptyText) });
    const from = startAt ? beginningOf(startAt) : undefined;
    return pageOf(promotersOf(app.state, member(request).id, from), page);
  });

  app.post('/api/quorvel/retailer/relation/delete', (request) => {
    const { relationId } = fields(request.query, { relationId: integer });
    endTie(app.state, member(request).id, relationId);
    return true;
  });

  const ORDERS = { ...PAGE, filterType: optional(oneOf(1, 2, 3)), referType: optional(oneOf(9)) };
  /** What promoters brought in for somebody, or what a shop owes them for it. */
  const orders = (request: FastifyRequest, rowsOf: typeof shareOrders, isPayer: boolean) => {
    const { filterType, ...page } = fields(request.query, ORDERS);
    const { id } = member(request);
    const all = earningsOfAll(app.state);
    const theirs = all.filter((one) => (isPayer ? one.payerId : one.personId) === id);
    const part = isPayer ? 'promoter' : 'contribution';
    return pageOf(rowsOf(app.state, all, filtered(theirs, [part], app.state.now(), filterType)), page);
  };
  app.get('/api/quorvel/share/retailer/orders', (request) => orders(request, shareOrders, false));
  app.get('/api/quorvel/share/retailer/refunds', (request) => orders(request, shareRefunds, false));
  app.get('/api/quorvel/share/commission/orders', (request) => orders(request, shareOrders, true));
  app.get('/api/quorvel/share/commission/refunds', (request) => orders(request, shareRefunds, true));

  app.get('/api/quorvel/share/push/rule/push_person_rule_pc', (): PushRule => {
    const { senior, staying } = SALES_FOR;
    const value = rulesPicture(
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
