import type { InvoiceBackAddress, RefundApplyResult, RefundPreview } from 'app/records/afterSale';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, jsonText, listOf, oneOf, optional, type Reader, text } from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { CASES } from '../records/cases';
import type { AfterSale } from '../records/ledger/afterSale';
import { afterSaleRecordOf, afterSaleRowOf } from '../records/ledger/afterSaleRecord';
import { afterSalesOf } from '../records/ledger/book';
import type { Line, Order } from '../records/ledger/order';
import { shopOrderOf, skuOrderOf } from '../records/ledger/orderRecord';
import { ordersOf, ownLine, ownOrder, soldLine, soldOrder, soldOrders } from '../records/ledger/ownOrders';
import { restsOf } from '../records/ledger/refundable';
import { type Application, apply, claimOf, decide } from '../records/ledger/requesting';
import { isReviewed } from '../records/ledger/reviewed';
import { operationsOf, type Role } from '../records/ledger/rights';
import { shopLedger } from '../records/ledger/shopLedger';
import { soldRequestOf, soldRequestRowOf } from '../records/ledger/soldRecord';
import { personById } from '../records/people';
import { member, merchant } from '../session';

interface ById {
  Params: { id: string };
}

const REVIEW_CASH_BACK = 16;
const CASH_BACK = 2000;

const TYPE: Reader<1 | 2 | 3> = oneOf(1, 2, 3);

const asking = (request: FastifyRequest, role: Role) => (role === 'buyer' ? member : merchant)(request);

export function afterSaleCalls(app: FastifyInstance) {
  /** What is asked for: a whole order, or one of its lines. */
  const target = (
    request: FastifyRequest,
    role: Role,
    id: number,
    level?: number,
  ): { order: Order; line?: Line } => {
    const person = asking(request, role);
    if (level === 1) return { order: (role === 'buyer' ? ownOrder : soldOrder)(app.state, person, id) };
    return (role === 'buyer' ? ownLine : soldLine)(app.state, person, id);
  };

  const canClaimCashBack = (order: Order, line: Line) =>
    Math.floor(line.skuId / 100) === CASES.reviewCashBack &&
    isReviewed(app.state, line) &&
    !afterSalesOf(app.state.book, order.id).some(
      ({ reason, pieces, times }) => reason === REVIEW_CASH_BACK && line.id in pieces && !times.canceledAt,
    );

  const preview =
    (role: Role) =>
    (request: FastifyRequest): RefundPreview => {
      const { orderIds, orderType, type } = fields(request.query, {
        orderIds: integer,
        orderType: optional(integer),
        type: TYPE,
      });
      const { order, line } = target(request, role, orderIds, orderType);
      const { fee } = claimOf(app.state, order, { by: role, type, reason: 0, note: '', pictures: [], line });
      const rests = restsOf(app.state, order);
      const goods = line ? [line] : order.lines.filter(({ belongsTo }) => !belongsTo);
      const isIssued = app.state.book.invoices.some(({ orderId }) => orderId === order.id);
      return {
        maxCanRefundFee: fee,
        maxRefundQuantity: goods.reduce((sum, { id }) => sum + (rests.get(id)?.quantity ?? 0), 0),
        skuOrderList: order.lines
          .filter(({ id, belongsTo }) => goods.some((one) => one.id === (belongsTo ?? id)))
          .map((one) => skuOrderOf(app.state, order, one)),
        invoices: order.invoice && isIssued ? [order.invoice] : [],
        shopOrder: shopOrderOf(app.state, order),
        orderOperations: operationsOf(app.state, order),
      };
    };
  app.get('/api/refund/preview', preview('buyer'));
  app.get('/api/quorvel/refund/preview', preview('buyer'));
  app.get('/api/quorvel/seller/refund/preview', preview('seller'));

  const application =
    (role: Role) =>
    (request: FastifyRequest): RefundApplyResult => {
      const sent = fields(request.body, {
        orderIds: integer,
        orderType: optional(integer),
        type: optional(TYPE),
        refundFee: optional(integer),
        reasonType: integer,
        buyerNote: optional(text),
        imagesJson: optional(jsonText(listOf(text))),
        quantity: optional(integer),
      });
      const { order, line } = target(request, role, sent.orderIds, sent.orderType);
      const isForReview = sent.reasonType === REVIEW_CASH_BACK;
      if (isForReview && !(line && sent.refundFee === CASH_BACK && canClaimCashBack(order, line)))
        throw new HttpError(400, '该商品暂不能申请评价返现');
      const asked: Application = {
        by: role,
        type: sent.type ?? 1,
        line,
        quantity: sent.quantity,
        fee: sent.refundFee,
        reason: sent.reasonType,
        note: sent.buyerNote ?? '',
        pictures: sent.imagesJson ?? [],
      };
      apply(app.state, order, asked);
      const isMailed = app.state.book.invoices.some(({ orderId, number }) => orderId === order.id && number);
      return { isCommentOrder: isForReview, invoiceBackStatus: isMailed ? 1 : 0 };
    };
  app.post('/api/buyer/order/refund', application('buyer'));
  for (const end of ['', '/confirmed']) {
    app.post(`/api/quorvel/buyer/order/return${end}`, application('buyer'));
    app.post(`/api/quorvel/seller/order/return${end}`, application('seller'));
  }

  app.get('/api/quorvel/comment/refund/apply/check', (request) => {
    const { skuOrderId } = fields(request.query, { skuOrderId: integer });
    const { order, line } = ownLine(app.state, member(request), skuOrderId);
    return canClaimCashBack(order, line);
  });

  app.get('/api/quorvel/customer/invoiceBack/getInvoiceBackAddress', (request): InvoiceBackAddress => {
    member(request);
    return {
      receiverName: '曜岑电商发票组',
      receiverMobile: '0532-88000001',
      receiverAddress: '山东省青岛市崂山区曜岑路 1 号',
    };
  });

  const ownRequest = (
    request: FastifyRequest,
    role: Role,
    given: string,
  ): { order: Order; found: AfterSale } => {
    const id = integer(given, 'id');
    const found = app.state.book.afterSales.find((one) => one.id === id);
    if (!found) throw new HttpError(404, '售后单不存在');
    const own = role === 'buyer' ? ownOrder : soldOrder;
    return { found, order: own(app.state, asking(request, role), found.orderId) };
  };

  app.get('/api/buyer/refund/paging', (request) => {
    const { orderId, orderLevel, ...page } = fields(request.query, {
      ...PAGE,
      orderId: optional(integer),
      orderLevel: optional(oneOf(1, 2)),
    });
    const own = new Set(ordersOf(app.state, member(request)).map(({ id }) => id));
    const isAsked = (one: AfterSale) =>
      !orderId || (orderLevel === 2 ? orderId in one.pieces : one.orderId === orderId);
    const requests = app.state.book.afterSales
      .filter((one) => own.has(one.orderId) && isAsked(one))
      .sort((one, other) => other.at - one.at);
    const { data, ...rest } = pageOf(requests, page);
    return { data: data.map((one) => afterSaleRowOf(app.state, one)), ...rest };
  });

  app.get<ById>('/api/buyer/refund/:id/detail', (request) =>
    afterSaleRecordOf(app.state, ownRequest(request, 'buyer', request.params.id).found),
  );

  app.get('/api/quorvel/seller/refund/paging', (request) => {
    const { type, mobile, ...page } = fields(request.query, {
      ...PAGE,
      type: optional(TYPE),
      mobile: optional(text),
    });
    const person = merchant(request);
    const sold = new Map(soldOrders(app.state, person).map(({ id, buyerId }) => [id, buyerId]));
    const isFrom = ({ orderId }: AfterSale, digits: string) =>
      personById(app.state.people, sold.get(orderId) ?? 0).mobile.includes(digits);
    const requests = app.state.book.afterSales
      .filter((one) => sold.has(one.orderId) && (!type || one.type === type))
      .filter((one) => !mobile || isFrom(one, mobile))
      .sort((one, other) => other.at - one.at);
    const ledger = shopLedger(app.state, person.id);
    const { data, ...rest } = pageOf(requests, page);
    return { data: data.map((one) => soldRequestRowOf(app.state, one, ledger)), ...rest };
  });

  app.get<ById>('/api/quorvel/seller/refund/:id/detail', (request) =>
    soldRequestOf(
      app.state,
      ownRequest(request, 'seller', request.params.id).found,
      shopLedger(app.state, merchant(request).id),
    ),
  );

  const decision = (role: Role, right: string) => (request: FastifyRequest<ById>) => {
    const { reason } = fields(request.query, { reason: optional(text) });
    const { order, found } = ownRequest(request, role, request.params.id);
    decide(app.state, order, found, right, role, right.endsWith('Reject') ? (reason ?? '') : undefined);
    return true;
  };
  app.put<ById>('/api/buyer/refund/:id/cancel', decision('buyer', 'applyCancel'));
  app.put<ById>('/api/quorvel/seller/refund/:id/cancel', decision('seller', 'applyCancel'));
  app.put<ById>('/api/quorvel/seller/refund/:id/pre', decision('seller', 'refund'));
  for (const kind of ['refund', 'return']) {
    app.put<ById>(`/api/quorvel/seller/${kind}/:id/agree`, decision('seller', `${kind}ApplyAgree`));
    app.put<ById>(`/api/quorvel/seller/${kind}/:id/reject`, decision('seller', `${kind}ApplyReject`));
  }
}
