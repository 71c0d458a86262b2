/*
 * Lets merchants list, inspect, remark on, cancel, ship and reprice what their shop sold. Routes
 * for a single order parse their input, get the person from merchant and find the order or line
 * for that person before they read or change it. Changes are handed to the ledger functions,
 * except for remarks, which are pushed onto the book here. The paging route does the most itself:
 * it filters the orders, cuts out a page and only then builds the rows.
 */
import { type OrderAllocation, OrderStatus } from 'app/records/order';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, jsonText, listOf, nonEmptyText, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { originFeeOf, paidFeeOf } from '../records/ledger/amounts';
import type { Line, Order } from '../records/ledger/order';
import { cancelOrder, changePrice } from '../records/ledger/orderChanges';
import { standingOf } from '../records/ledger/orderStatus';
import { soldLine, soldOrder, soldOrders } from '../records/ledger/ownOrders';
import { progressOf } from '../records/ledger/progress';
import { shipLine } from '../records/ledger/shipping';
import { shopLedger } from '../records/ledger/shopLedger';
import { soldLinesIn } from '../records/ledger/sold';
import { salesRecordOf, soldOrderOf } from '../records/ledger/soldRecord';
import { personById } from '../records/people';
import { beginningOf } from '../records/wallClock';
import { merchant } from '../session';

/** In percent of the listed price. */
const PRICE_BOUNDS = { low: 80, high: 120 };

/** 2 the shop's own goods, otherwise the maker's. */
const sourceOf = ({ isByStore }: Line) => (isByStore ? 2 : 3);

/** What a merchant does with the orders of their shop. */
export function salesCalls(app: FastifyInstance) {
  // Finds a single line for the logged-in merchant. The result also holds the order of the line,
  // because shipping and price changes need both.
  const askedLine = (request: FastifyRequest, id: number) => soldLine(app.state, merchant(request), id);

  /** A month's sales are what was paid in it. */
  const paidAtOf = (order: Order) => progressOf(app.state, order).paidAt ?? Number.NaN;
  const formerOf = (order: Order) => standingOf(app.state, order).former;
  /** Orders that are reviewed are done, as received ones are. */
  const isAt = (order: Order, status: number) =>
    formerOf(order) === status ||
    (status === OrderStatus.received && formerOf(order) === OrderStatus.reviewed);

  app.get('/api/quorvel/seller/order/paging', (request) => {
    const { pageNo, pageSize, size, ...asked } = fields(request.query, {
      ...PAGE,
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
    const person = merchant(request);
    const ledger = shopLedger(app.state, person.id);
    const { statusStr, id, buyerId, mobile, channel, startAt, endAt, sourceStr, rebateStatus } = asked;
    // A list in rebateStatuses takes precedence over the single rebateStatus. The test against
    // undefined keeps a status of 0 as a real filter.
    const rebates = asked.rebateStatuses ?? (rebateStatus === undefined ? undefined : [rebateStatus]);
    // "2,3" becomes [2, 3], the codes that sourceOf returns.
    const sources = sourceStr?.split(',').map(Number);
    // Without sourceStr, lines of either source count.
    const isAsked = (line: Line) => !sources || sources.includes(sourceOf(line));
    /** The list behind a month's sales of some sources holds what counts of them. */
    const soldOf = (order: Order) =>
      sources && startAt
        ? soldLinesIn(app.state, order, startAt.slice(0, 7)).filter(({ line }) => isAsked(line))
        : undefined;
    // Unpaid orders have NaN as their time of payment, and comparisons with NaN are false, so they
    // drop out as soon as startAt or endAt is sent. startAt is included and endAt is not, so
    // consecutive periods do not share an order. Outside the monthly lists soldOf gives undefined,
    // which passes the length test; an empty list removes the order. An id, buyerId or channel of
    // 0 does not filter, but a statusStr of 0 does.
    const orders = soldOrders(app.state, person).filter(
      (order) =>
        (statusStr === undefined || isAt(order, statusStr)) &&
        (!id || order.id === id) &&
        (!buyerId || order.buyerId === buyerId) &&
        (!mobile || personById(app.state.people, order.buyerId).mobile.includes(mobile)) &&
        (!channel || order.channel === channel) &&
        (!startAt || paidAtOf(order) >= beginningOf(startAt)) &&
        (!endAt || paidAtOf(order) < beginningOf(endAt)) &&
        order.lines.some(isAsked) &&
        soldOf(order)?.length !== 0 &&
        (!rebates || ledger.statusesOf(order).some((status) => rebates.includes(status))),
    );
    const { data, ...rest } = pageOf(orders, { pageNo, pageSize, size });
    // Only the orders on the page are turned into records. soldOf is computed again here, and its
    // result decides whether the plain record or the sales record is returned.
    const rows = data.map((order) => {
      const [record, sold] = [soldOrderOf(app.state, order, ledger), soldOf(order)];
      return sold ? salesRecordOf(record, sold) : record;
    });
    return { data: rows, ...rest };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/seller/order/:id/detail', (request) => {
    const person = merchant(request);
    const order = soldOrder(app.state, person, integer(request.params.id, 'id'));
    return soldOrderOf(app.state, order, shopLedger(app.state, person.id));
  });

  app.post('/api/quorvel/order/remark', (request) => {
    const { orderId, remark } = fields(request.body, { orderId: integer, remark: optional(nonEmptyText) });
    const person = merchant(request);
    // The order found is not used; the call stands before the push so that an error from the
    // lookup prevents the remark.
    soldOrder(app.state, person, orderId);
    // The field is optional for the parser so that a missing remark gets this message.
    if (!remark) throw new HttpError(400, '请输入备注');
    app.state.book.remarks.push({ orderId, personId: person.id, at: app.state.now(), text: remark });
    return true;
  });

  app.post('/api/quorvel/seller/order/cancel', (request) => {
    const { orderId } = fields(request.query, { orderId: integer });
    // Works on the whole order, whereas shipping and price changes concern one line of it.
    cancelOrder(app.state, soldOrder(app.state, merchant(request), orderId), 'seller');
    return true;
  });

  app.post('/api/quorvel/seller/ship', (request) => {
    // The orderId sent here is passed on as the id of a line, unlike in the cancel route, where it
    // names an order.
    const { order, line } = askedLine(request, fields(request.query, { orderId: integer }).orderId);
    shipLine(app.state, order, line);
    return true;
  });

  app.get('/api/order/allocation', (request): OrderAllocation => {
    const { line } = askedLine(request, fields(request.query, { skuOrderId: integer }).skuOrderId);
    const { id, quantity, price, cuts } = line;
    // The limits are whole percentages, so a price of 1999 gives 1599.2 and 2398.8, rounded to
    // 1599 and 2399. The declared return type OrderAllocation fixes the names of the keys,
    // including the spelling of o2oHigtPrice.
    return {
      id,
      originFee: originFeeOf(line),
      skuGoodsDiscount: cuts.item,
      skuOrderDiscount: cuts.shop,
      skuPlatformDiscount: cuts.platform,
      skuIntegralDiscount: cuts.points,
      skuDiffFee: cuts.change,
      paidFee: paidFeeOf(line),
      quantity,
      price: {
        o2oLowPrice: Math.round((price * PRICE_BOUNDS.low) / 100),
        o2oHigtPrice: Math.round((price * PRICE_BOUNDS.high) / 100),
      },
    };
  });

  app.put<{ Params: { id: string } }>('/api/quorvel/order/:id/modify-price', (request) => {
    const { fee } = fields(request.query, { fee: optional(integer) });
    // Only a missing fee is refused at this point; 0 is a number like others and goes on to
    // changePrice.
    if (fee === undefined) throw new HttpError(400, '请输入正确的成交价');
    const { order, line } = askedLine(request, integer(request.params.id, 'id'));
    changePrice(app.state, order, line, fee);
    return true;
  });
}
