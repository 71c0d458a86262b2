import type { PushRule } from 'app/records/retailer';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, filled, oneOf, optional, text, whole } from '../fields';
import { PAGE, pageOf } from '../paging';
import { bannerPicture } from '../pictures/address';
import { earningsOfAll } from '../records/book/earnings';
import { rankOf } from '../records/book/grades';
import { filtered } from '../records/book/income';
import { applicationsTo, decideOn, endTie, promotersOf } from '../records/book/promoting';
import { shareOrders, shareRefunds } from '../records/book/shareOrders';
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
    const decision = fields(request.body, { id: whole, auditStatus: oneOf(1, -1), reason: text });
    decideOn(app.state, member(request).id, decision.id, decision.auditStatus === 1);
    return true;
  });

  app.get('/api/quorvel/retailer/relation/underPaging', (request) => {
    const { startAt, ...page } = fields(request.query, { ...PAGE, startAt: optional(filled) });
    const from = startAt ? beginningOf(startAt) : undefined;
    return pageOf(promotersOf(app.state, member(request).id, from), page);
  });

  app.post('/api/quorvel/retailer/relation/delete', (request) => {
    const { relationId } = fields(request.query, { relationId: whole });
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
    const value = bannerPicture('750x1334', 'paper', 'giftBox', 'red', '曜推客规则', '每月1日更新等级');
    return { values: [{ value }] };
  });
}
