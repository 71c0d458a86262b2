/*
 * Handles refunds and returns for buyers and sellers: previewing, applying, listing, showing
 * details and deciding. Most handlers are made by functions that take the role, so both sides
 * share one course and differ in how the person and the order are found. A preview and an
 * application both start from findRefundable, while later steps start from findOwnRequest, which
 * goes from the request to its order. The requests themselves live in the state's ledger, and the
 * rules for amounts and decisions are left to the domain functions.
 */
import type { InvoiceBackAddress, RefundApplyResult, RefundPreview } from 'app/domain/afterSale';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findPerson } from '../domain/accounts/people';
import type { AfterSale } from '../domain/afterSales/afterSale';
import {
  type AfterSaleApplication,
  applyForAfterSale,
  decideAfterSale,
  getRequestedRefund,
} from '../domain/afterSales/afterSaleActions';
import { toAfterSaleDetail, toAfterSaleRow } from '../domain/afterSales/afterSaleDetail';
import { getRefundable } from '../domain/afterSales/refundable';
import { TEST_ITEMS } from '../domain/catalog/testItems';
import { toSellerRefund, toSellerRefundRow } from '../domain/commissions/sellerOrders';
import { getShopCommissions } from '../domain/commissions/shopCommissions';
import { getAfterSales } from '../domain/ledger';
import {
  findBuyerLine,
  findBuyerOrder,
  findSellerLine,
  findSellerOrder,
  getBuyerOrders,
  getSellerOrders,
} from '../domain/orders/findOrders';
import { isReviewed } from '../domain/orders/findReview';
import type { Order, OrderLine } from '../domain/orders/order';
import { toShopOrder, toSkuOrder } from '../domain/orders/orderDetail';
import { getOrderOperations, type Role } from '../domain/orders/permissions';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import {
  type FieldParser,
  integer,
  jsonText,
  listOf,
  oneOf,
  optional,
  parseFields,
  text,
} from '../parseFields';
import { requireSeller, requireUser } from '../session';

interface ById {
  Params: { id: string };
}

/**
 * The reason code that marks a claim for review cash back. It brings extra conditions when
 * applying, and canClaimCashBack uses it to find earlier claims.
 */
const REVIEW_CASH_BACK_REASON = 16;
/**
 * A cash back claim must ask for exactly this fee; any other amount is refused.
 */
const REVIEW_CASH_BACK_FEE = 2000;

const TYPE: FieldParser<1 | 2 | 3> = oneOf(1, 2, 3);

/**
 * Any role other than buyer is treated as seller.
 */
const requireRole = (request: FastifyRequest, role: Role) =>
  (role === 'buyer' ? requireUser : requireSeller)(request);

export function afterSaleRoutes(app: FastifyInstance) {
  /** Finds the whole order (`orderType` 1) or the single line for which the user requests a refund. */
  const findRefundable = (
    request: FastifyRequest,
    role: Role,
    id: number,
    orderType?: number,
  ): { order: Order; line?: OrderLine } => {
    const person = requireRole(request, role);
    // The same number means an order's ID with orderType 1 and a line's ID otherwise, also when
    // orderType is absent. Callers tell the cases apart by whether a line comes back.
    if (orderType === 1)
      return { order: (role === 'buyer' ? findBuyerOrder : findSellerOrder)(app.state, person, id) };
    return (role === 'buyer' ? findBuyerLine : findSellerLine)(app.state, person, id);
  };

  // A line qualifies if it is the one test item meant for this, has been reviewed and has no open
  // or finished claim yet. A canceled claim doesn't count, so the buyer may ask again. The item's
  // ID is the SKU's without its last two digits: 123401 belongs to item 1234.
  const canClaimCashBack = (order: Order, line: OrderLine) =>
    Math.floor(line.skuId / 100) === TEST_ITEMS.reviewCashBack &&
    isReviewed(app.state, line) &&
    !getAfterSales(app.state.ledger, order.id).some(
      ({ reason, quantities, times }) =>
        reason === REVIEW_CASH_BACK_REASON && line.id in quantities && !times.canceledAt,
    );

  // Takes the role first and returns the handler, so that one body serves the routes of both
  // sides.
  const preview =
    (role: Role) =>
    (request: FastifyRequest): RefundPreview => {
      const { orderIds, orderType, type } = parseFields(request.query, {
        orderIds: integer,
        orderType: optional(integer),
        type: TYPE,
      });
      const { order, line } = findRefundable(request, role, orderIds, orderType);
      // Asks what a request would bring without filing it. Reason, note and images are blanks to
      // fill the shape; fee and quantity stay out, as the user hasn't chosen them yet.
      const { fee } = getRequestedRefund(app.state, order, {
        requestedBy: role,
        type,
        reason: 0,
        note: '',
        images: [],
        line,
      });
      const remainders = getRefundable(app.state, order);
      // For a whole order only lines without a parent are counted, so the quantity isn't raised by
      // lines that belong to another one.
      const goods = line ? [line] : order.lines.filter(({ parentLineId }) => !parentLineId);
      // An invoice in the ledger is enough here, even without a number, unlike the check after an
      // application.
      const isIssued = app.state.ledger.invoices.some(({ orderId }) => orderId === order.id);
      // Lines that belong to a chosen one are listed with it, though they don't add to the
      // quantity: a line is matched by its parent's ID if it has one, else by its own. A line
      // missing from the remainders counts as 0.
      return {
        maxCanRefundFee: fee,
        maxRefundQuantity: goods.reduce((sum, { id }) => sum + (remainders.get(id)?.quantity ?? 0), 0),
        skuOrderList: order.lines
          .filter(({ id, parentLineId }) => goods.some((one) => one.id === (parentLineId ?? id)))
          .map((one) => toSkuOrder(app.state, order, one)),
        invoices: order.invoice && isIssued ? [order.invoice] : [],
        shopOrder: toShopOrder(app.state, order),
        orderOperations: getOrderOperations(app.state, order),
      };
    };
  app.get('/api/refund/preview', preview('buyer'));
  app.get('/api/quorvel/refund/preview', preview('buyer'));
  app.get('/api/quorvel/seller/refund/preview', preview('seller'));

  // Made per role like the preview, but files the request.
  const application =
    (role: Role) =>
    (request: FastifyRequest): RefundApplyResult => {
      const sent = parseFields(request.body, {
        orderIds: integer,
        orderType: optional(integer),
        type: optional(TYPE),
        refundFee: optional(integer),
        reasonType: integer,
        buyerNote: optional(text),
        imagesJson: optional(jsonText(listOf(text))),
        quantity: optional(integer),
      });
      const { order, line } = findRefundable(request, role, sent.orderIds, sent.orderType);
      const isForReview = sent.reasonType === REVIEW_CASH_BACK_REASON;
      // Cash back is claimed for a single line, so a request for a whole order fails here, as does
      // a wrong fee. This must come before applyForAfterSale, which changes the state. Other
      // reasons skip the check.
      if (isForReview && !(line && sent.refundFee === REVIEW_CASH_BACK_FEE && canClaimCashBack(order, line)))
        throw new HttpError(400, '该商品暂不能申请评价返现');
      // Without a type the request is filed as type 1. Fee and quantity are passed on even when
      // absent, while a missing note or image list becomes empty.
      const submitted: AfterSaleApplication = {
        requestedBy: role,
        type: sent.type ?? 1,
        line,
        quantity: sent.quantity,
        fee: sent.refundFee,
        reason: sent.reasonType,
        note: sent.buyerNote ?? '',
        images: sent.imagesJson ?? [],
      };
      applyForAfterSale(app.state, order, submitted);
      // Only an invoice that already has a number counts, and the app learns of it through
      // invoiceBackStatus.
      const isMailed = app.state.ledger.invoices.some(
        ({ orderId, number }) => orderId === order.id && number,
      );
      return { isCommentOrder: isForReview, invoiceBackStatus: isMailed ? 1 : 0 };
    };
  app.post('/api/buyer/order/refund', application('buyer'));
  // Both endings lead to the same handler for their role, so either call files a request.
  for (const end of ['', '/confirmed']) {
    app.post(`/api/quorvel/buyer/order/return${end}`, application('buyer'));
    app.post(`/api/quorvel/seller/order/return${end}`, application('seller'));
  }

  app.get('/api/quorvel/comment/refund/apply/check', (request) => {
    const { skuOrderId } = parseFields(request.query, { skuOrderId: integer });
    // Uses the same test as the application, so the app's answer here and the later outcome follow
    // one rule.
    const { order, line } = findBuyerLine(app.state, requireUser(request), skuOrderId);
    return canClaimCashBack(order, line);
  });

  app.get('/api/quorvel/customer/invoiceBack/getInvoiceBackAddress', (request): InvoiceBackAddress => {
    requireUser(request);
    return {
      receiverName: '曜岑电商发票组',
      receiverMobile: '0532-88000001',
      receiverAddress: '山东省青岛市崂山区曜岑路 1 号',
    };
  });

  // The ledger is searched by ID alone, so ownership is settled through the order: it is looked up
  // for the current person in the given role. Handlers that need just the request must still come
  // through here for that reason.
  const findOwnRequest = (
    request: FastifyRequest,
    role: Role,
    given: string,
  ): { order: Order; found: AfterSale } => {
    const id = integer(given, 'id');
    const found = app.state.ledger.afterSales.find((one) => one.id === id);
    // An unknown ID ends here, before the order is looked up.
    if (!found) throw new HttpError(404, '售后单不存在');
    const own = role === 'buyer' ? findBuyerOrder : findSellerOrder;
    return { found, order: own(app.state, requireRole(request, role), found.orderId) };
  };

  app.get('/api/buyer/refund/paging', (request) => {
    const { orderId, orderLevel, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      orderId: optional(integer),
      orderLevel: optional(oneOf(1, 2)),
    });
    // After-sales requests are tied to the buyer by order ID; a set keeps the test quick for each
    // request in the ledger.
    const own = new Set(getBuyerOrders(app.state, requireUser(request)).map(({ id }) => id));
    // Without an orderId all of the buyer's requests are listed. At level 2 the number is a line's
    // ID and is looked for among the keys of quantities; otherwise it is the order's.
    const isAsked = (one: AfterSale) =>
      !orderId || (orderLevel === 2 ? orderId in one.quantities : one.orderId === orderId);
    const requests = app.state.ledger.afterSales
      .filter((one) => own.has(one.orderId) && isAsked(one))
      .sort((one, other) => other.requestedAt - one.requestedAt);
    // Rows are built after paging, so just the requests of this page are converted.
    const { data, ...rest } = paginate(requests, page);
    return { data: data.map((one) => toAfterSaleRow(app.state, one)), ...rest };
  });

  app.get<ById>('/api/buyer/refund/:id/detail', (request) =>
    toAfterSaleDetail(app.state, findOwnRequest(request, 'buyer', request.params.id).found),
  );

  app.get('/api/quorvel/seller/refund/paging', (request) => {
    const { type, mobile, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      type: optional(TYPE),
      mobile: optional(text),
    });
    const person = requireSeller(request);
    // Maps each order sold to its buyer, which serves both to pick out the seller's requests and
    // to search by the buyer's phone.
    const sold = new Map(getSellerOrders(app.state, person).map(({ id, buyerId }) => [id, buyerId]));
    // Part of a number is enough to match. The filter on sold orders must run first: it guarantees
    // a buyer here, so the fallback 0 isn't reached.
    const isFrom = ({ orderId }: AfterSale, digits: string) =>
      findPerson(app.state.people, sold.get(orderId) ?? 0).mobile.includes(digits);
    const requests = app.state.ledger.afterSales
      .filter((one) => sold.has(one.orderId) && (!type || one.type === type))
      .filter((one) => !mobile || isFrom(one, mobile))
      .sort((one, other) => other.requestedAt - one.requestedAt);
    // Fetched once and handed to all rows of the page.
    const ledger = getShopCommissions(app.state, person.id);
    const { data, ...rest } = paginate(requests, page);
    return { data: data.map((one) => toSellerRefundRow(app.state, one, ledger)), ...rest };
  });

  app.get<ById>('/api/quorvel/seller/refund/:id/detail', (request) =>
    toSellerRefund(
      app.state,
      findOwnRequest(request, 'seller', request.params.id).found,
      getShopCommissions(app.state, requireSeller(request).id),
    ),
  );

  // Fixes the role and action for a route; the request and its order are found anew at each call,
  // and the outcome is left to decideAfterSale.
  const createDecisionHandler = (role: Role, action: string) => (request: FastifyRequest<ById>) => {
    // The reason counts only for actions that end in "Reject", where a missing one becomes empty
    // text. For other actions it is dropped, even if sent.
    const { reason } = parseFields(request.query, { reason: optional(text) });
    const { order, found } = findOwnRequest(request, role, request.params.id);
    decideAfterSale(
      app.state,
      order,
      found,
      action,
      role,
      action.endsWith('Reject') ? (reason ?? '') : undefined,
    );
    return true;
  };
  app.put<ById>('/api/buyer/refund/:id/cancel', createDecisionHandler('buyer', 'applyCancel'));
  app.put<ById>('/api/quorvel/seller/refund/:id/cancel', createDecisionHandler('seller', 'applyCancel'));
  // This route's ending differs from its action, which is plain "refund".
  app.put<ById>('/api/quorvel/seller/refund/:id/pre', createDecisionHandler('seller', 'refund'));
  // The kind appears in both the route and the action, giving for example "returnApplyAgree" for
  // an agreed return.
  for (const kind of ['refund', 'return']) {
    app.put<ById>(
      `/api/quorvel/seller/${kind}/:id/agree`,
      createDecisionHandler('seller', `${kind}ApplyAgree`),
    );
    app.put<ById>(
      `/api/quorvel/seller/${kind}/:id/reject`,
      createDecisionHandler('seller', `${kind}ApplyReject`),
    );
  }
}
