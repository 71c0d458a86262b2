/*
 * Gives sellers the list of their shop's orders, the details of one order and the actions on it.
 * Requests about a single order run through the same steps: parse the fields, identify the seller,
 * look up the order or line with that seller, then read it or hand it to a domain function. The
 * lookup has to stay ahead of the action, since it is what connects an id in a request to the
 * seller who sent it. Amounts, statuses and commissions come from domain functions, and the one
 * thing written directly here is the ledger's list of remarks.
 */
import { type OrderAllocation, OrderStatus } from 'app/domain/order';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findPerson } from '../domain/accounts/people';
import { parseDate } from '../domain/beijingTime';
import { getSoldLines } from '../domain/commissions/periodSales';
import { toSalesRecord, toSellerOrder } from '../domain/commissions/sellerOrders';
import { getShopCommissions } from '../domain/commissions/shopCommissions';
import { getOriginFee, getPaidFee } from '../domain/orders/amounts';
import { findSellerLine, findSellerOrder, getSellerOrders } from '../domain/orders/findOrders';
import type { Order, OrderLine } from '../domain/orders/order';
import { cancelOrder, changeLinePrice } from '../domain/orders/orderChanges';
import { getOrderStatus } from '../domain/orders/orderStatus';
import { getOrderProgress } from '../domain/orders/progress';
import { shipLine } from '../domain/shipping/ship';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, jsonText, listOf, nonEmptyText, optional, parseFields, text } from '../parseFields';
import { requireSeller } from '../session';

/** Limits for a seller's price changes, in percent of the item's price. */
const PRICE_BOUNDS = { low: 80, high: 120 };

/** 2: the shop's own items; 3: items of the brand. */
const getLineSource = ({ isShippedByStore }: OrderLine) => (isShippedByStore ? 2 : 3);

/** Endpoints for sellers to view and process the orders of their shop. */
export function sellerOrderRoutes(app: FastifyInstance) {
  // Returns the line with its order. Callers pass the id of a line, even where the request
  // parameter is called orderId, as in the ship route.
  const findRequestedLine = (request: FastifyRequest, id: number) =>
    findSellerLine(app.state, requireSeller(request), id);

  /** Sales belong to the month in which they were paid. */
  const paidAtOf = (order: Order) => getOrderProgress(app.state, order).paidAt ?? Number.NaN;
  const getBaseStatus = (order: Order) => getOrderStatus(app.state, order).baseStatus;
  /** The tab of received orders also contains reviewed ones. */
  const hasStatus = (order: Order, status: number) =>
    getBaseStatus(order) === status ||
    (status === OrderStatus.received && getBaseStatus(order) === OrderStatus.reviewed);

  app.get('/api/quorvel/seller/order/paging', (request) => {
    // The paging fields are taken out here, so that query holds only filters.
    const { pageNo, pageSize, size, ...query } = parseFields(request.query, {
      ...PAGE_FIELDS,
      statusStr: optional(integer),
      id: optional(integer),
      buyerId: optional(integer),
      mobile: optional(text),
      channel: optional(integer),
      startAt: optional(text),
      endAt: optional(text),
      sourceStr: optional(text),
      rebateStatus: optional(integer),
      rebateStatuses: optional(jsonText(listOf(integer))),
    });
    const person = requireSeller(request);
    // Created once per request and shared by the filter and the rows.
    const commissions = getShopCommissions(app.state, person.id);
    const { statusStr, id, buyerId, mobile, channel, startAt, endAt, sourceStr, rebateStatus } = query;
    // rebateStatuses is a list in JSON text and wins over rebateStatus, which is wrapped into a
    // list of one. undefined means no filter, whereas an empty list matches no order.
    const rebates = query.rebateStatuses ?? (rebateStatus === undefined ? undefined : [rebateStatus]);
    // Turns "2" into [2], which leaves the shop's own items, and "2,3" into both sources.
    const sources = sourceStr?.split(',').map(Number);
    const isAsked = (line: OrderLine) => !sources || sources.includes(getLineSource(line));
    /** For the list behind a month's sales, returns the lines that are counted there. Undefined for all other lists. */
    const getCountedLines = (order: Order) =>
      sources && startAt
        ? getSoldLines(app.state, order, startAt.slice(0, 7)).filter(({ line }) => isAsked(line))
        : undefined;
    // A condition lets orders pass when its filter is missing. For a period, startAt <= paidAt <
    // endAt has to hold; an order without a payment has NaN there and fails both comparisons. One
    // line of a requested source is enough for some(isAsked), but in the list behind a month's
    // sales at least one counted line must remain: a length of 0 drops the order, while undefined
    // passes. The commission test stands last, so it runs only for orders that met the other
    // conditions.
    const orders = getSellerOrders(app.state, person).filter(
      (order) =>
        (statusStr === undefined || hasStatus(order, statusStr)) &&
        (!id || order.id === id) &&
        (!buyerId || order.buyerId === buyerId) &&
        (!mobile || findPerson(app.state.people, order.buyerId).mobile.includes(mobile)) &&
        (!channel || order.channel === channel) &&
        (!startAt || paidAtOf(order) >= parseDate(startAt)) &&
        (!endAt || paidAtOf(order) < parseDate(endAt)) &&
        order.lines.some(isAsked) &&
        getCountedLines(order)?.length !== 0 &&
        (!rebates || commissions.getCommissionStatuses(order).some((status) => rebates.includes(status))),
    );
    const { data, ...rest } = paginate(orders, { pageNo, pageSize, size });
    // If one of an order's two lines counts in the month, getCountedLines returns that one, and
    // toSalesRecord receives it next to the full record. This runs after paginate, so orders on
    // other pages are not converted.
    const rows = data.map((order) => {
      const [record, sold] = [toSellerOrder(app.state, order, commissions), getCountedLines(order)];
      return sold ? toSalesRecord(record, sold) : record;
    });
    return { data: rows, ...rest };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/seller/order/:id/detail', (request) => {
    const person = requireSeller(request);
    // The id in the path is text, so it goes through integer before it is compared with the ids of
    // orders.
    const order = findSellerOrder(app.state, person, integer(request.params.id, 'id'));
    return toSellerOrder(app.state, order, getShopCommissions(app.state, person.id));
  });

  app.post('/api/quorvel/order/remark', (request) => {
    const { orderId, remark } = parseFields(request.body, {
      orderId: integer,
      remark: optional(nonEmptyText),
    });
    const person = requireSeller(request);
    // The return value is dropped; what counts is that a lookup that throws ends the request
    // before a remark is stored.
    findSellerOrder(app.state, person, orderId);
    // Parsed as optional above, so that a missing remark ends here with a message for the seller.
    if (!remark) throw new HttpError(400, '请输入备注');
    app.state.ledger.remarks.push({
      orderId,
      personId: person.id,
      createdAt: app.state.now(),
      text: remark,
    });
    return true;
  });

  app.post('/api/quorvel/seller/order/cancel', (request) => {
    const { orderId } = parseFields(request.query, { orderId: integer });
    // The arguments are evaluated first, so the seller and the order are established before
    // cancelOrder runs.
    cancelOrder(app.state, findSellerOrder(app.state, requireSeller(request), orderId), 'seller');
    return true;
  });

  app.post('/api/quorvel/seller/ship', (request) => {
    const { order, line } = findRequestedLine(
      request,
      parseFields(request.query, { orderId: integer }).orderId,
    );
    shipLine(app.state, order, line);
    return true;
  });

  app.get('/api/order/allocation', (request): OrderAllocation => {
    const { line } = findRequestedLine(
      request,
      parseFields(request.query, { skuOrderId: integer }).skuOrderId,
    );
    const { id, quantity, price, cuts } = line;
    // Multiplying before dividing keeps whole prices whole until the last step: a price of 2499
    // gives 199920 / 100 = 1999.2, rounded to 1999, and 299880 / 100 = 2998.8, rounded to 2999.
    return {
      id,
      originFee: getOriginFee(line),
      skuGoodsDiscount: cuts.item,
      skuOrderDiscount: cuts.shop,
      skuPlatformDiscount: cuts.platform,
      skuIntegralDiscount: cuts.points,
      skuDiffFee: cuts.change,
      paidFee: getPaidFee(line),
      quantity,
      price: {
        o2oLowPrice: Math.round((price * PRICE_BOUNDS.low) / 100),
        o2oHigtPrice: Math.round((price * PRICE_BOUNDS.high) / 100),
      },
    };
  });

  app.put<{ Params: { id: string } }>('/api/quorvel/order/:id/modify-price', (request) => {
    const { fee } = parseFields(request.query, { fee: optional(integer) });
    // Compared with undefined, because 0 is falsy and a plain !fee would refuse it too.
    if (fee === undefined) throw new HttpError(400, '请输入正确的成交价');
    // The fee is checked first, so a request without one ends before the lookup.
    const { order, line } = findRequestedLine(request, integer(request.params.id, 'id'));
    changeLinePrice(app.state, order, line, fee);
    return true;
  });
}
