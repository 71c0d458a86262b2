/*
 * Shows buyers their orders and passes their changes on to the order functions. Reads start from
 * `getVisibleOrders`, which applies the shop and hides deleted orders, or from a search by ID for
 * the logged-in user. The changes resolve the order through `findOwnOrder` first, so the functions
 * that cancel, confirm or delete get an order found for this buyer. Statuses aren't read from a
 * field but computed from the state by `getOrderStatus`.
 */
import type { OrderCount } from 'app/domain/order';
import { OrderStatus } from 'app/domain/order';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findSku, OFFICIAL_SHOP_ID } from '../domain/catalog/catalog';
import { findBuyerOrder, findBuyerOrSellerOrder, getBuyerOrders } from '../domain/orders/findOrders';
import { isReviewed } from '../domain/orders/findReview';
import type { Order } from '../domain/orders/order';
import {
  canChangeReceiver,
  cancelOrder,
  changeReceiver,
  confirmReceipt,
  deleteOrder,
  extendReceipt,
} from '../domain/orders/orderChanges';
import { toOrderDetail } from '../domain/orders/orderDetail';
import { getOrderStatus } from '../domain/orders/orderStatus';
import { confirmPayments } from '../domain/payments/pay';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { getRequestedShopId, requireUser } from '../session';

interface ById {
  Params: { id: string };
}

export function orderRoutes(app: FastifyInstance) {
  // `id` can be a string from the path or a number that was parsed already, so it goes through
  // `integer` here for both.
  const findOwnOrder = (request: FastifyRequest, id: unknown) =>
    findBuyerOrder(app.state, requireUser(request), integer(id, 'orderId'));
  // Takes the ID from the query string, also for the POST routes that cancel and delete.
  const findRequestedOrder = (request: FastifyRequest) =>
    findOwnOrder(request, parseFields(request.query, { orderId: integer }).orderId);

  // Computes the status anew on each call, so the paging route calls it last, after the cheaper
  // conditions.
  const getBaseStatus = (order: Order) => getOrderStatus(app.state, order).baseStatus;
  /** The user's orders at all shops or, in a partner shop, only the orders at that shop. */
  const getVisibleOrders = (request: FastifyRequest) => {
    // In the official shop `shop` equals `OFFICIAL_SHOP_ID` and the shop condition holds for every
    // order. In a partner shop, orders placed elsewhere disappear from the lists and the counts.
    const shop = getRequestedShopId(request);
    return getBuyerOrders(app.state, requireUser(request)).filter(
      ({ timestamps, shopId }) => !timestamps.deleted && (shop === OFFICIAL_SHOP_ID || shopId === shop),
    );
  };

  // Matches part of the ID or of a product name, with upper and lower case kept apart: "12" finds
  // the order 3124. One matching line is enough.
  const matchesSearch = ({ id, lines }: Order, words: string) =>
    String(id).includes(words) ||
    lines.some(({ skuId }) => findSku(app.state.catalog, skuId).goods.item.name.includes(words));

  app.get('/api/quorvel/buyer/order/paging', (request) => {
    const { statusStr, id, orderIdOrItemName, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      statusStr: optional(integer),
      id: optional(integer),
      orderIdOrItemName: optional(text),
    });
    // The conditions add up. `statusStr` is compared with undefined, so 0 is still a status to
    // filter by, whereas an `id` of 0 means no filter.
    const orders = getVisibleOrders(request).filter(
      (order) =>
        (!id || order.id === id) &&
        (!orderIdOrItemName || matchesSearch(order, orderIdOrItemName.trim())) &&
        (statusStr === undefined || getBaseStatus(order) === statusStr),
    );
    // Paging comes first, so the details are built only for the orders on the requested page.
    const { data, ...rest } = paginate(orders, page);
    return { data: data.map((order) => toOrderDetail(app.state, order)), ...rest };
  });

  /** The ID can contain several orders, joined by "、". Returns the first one. */
  app.get<ById>('/api/quorvel/order/:id/detail', (request) =>
    toOrderDetail(
      app.state,
      findBuyerOrSellerOrder(
        app.state,
        requireUser(request),
        integer(request.params.id.split('、')[0], 'orderId'),
      ),
    ),
  );

  app.get('/api/quorvel/order/count', (request): OrderCount => {
    const person = requireUser(request);
    // The status is computed once for each order and kept beside it, because the counts below go
    // through the list several times.
    const orders = getVisibleOrders(request).map((order) => ({
      order,
      status: getOrderStatus(app.state, order),
    }));
    // Counts whole orders, unlike the review numbers below, which count lines.
    const count = (baseStatus: number) =>
      orders.filter(({ status }) => status.baseStatus === baseStatus).length;
    // Works by line, since lines of one order can differ in status. Lines with a `parentLineId`
    // are left out, so a product isn't counted again for the lines that belong to it.
    const received = orders.flatMap(({ order, status }) =>
      order.lines.filter(
        ({ id, parentLineId }) => !parentLineId && status.lines.get(id)?.baseStatus === OrderStatus.received,
      ),
    );
    const commentedSku = received.filter((line) => isReviewed(app.state, line)).length;
    // With three received lines, one of them reviewed, `commentedSku` is 1 and `waitCommentSku` is
    // 3 - 1 = 2. `auditRetailer` isn't about orders: it counts the promoter assignments of this
    // owner that are still undecided and haven't ended.
    return {
      waitPay: count(OrderStatus.unpaid),
      waitDelivery: count(OrderStatus.paid),
      waitReceipt: count(OrderStatus.sent),
      waitCommentSku: received.length - commentedSku,
      commentedSku,
      auditRetailer: app.state.ledger.promoterAssignments.filter(
        ({ ownerId, acceptedAt, rejectedAt, endedAt }) =>
          ownerId === person.id && !acceptedAt && !rejectedAt && !endedAt,
      ).length,
    };
  });

  app.post('/api/quorvel/buyer/order/cancel', (request) => {
    // The last argument says on whose behalf the order is cancelled.
    cancelOrder(app.state, findRequestedOrder(request), 'buyer');
    return true;
  });

  app.post('/api/buyer/confirm', (request) => {
    // `orderType` must be 1 but has no further effect.
    const { orderId } = parseFields(request.body, { orderId: integer, orderType: oneOf(1) });
    confirmReceipt(app.state, findOwnOrder(request, orderId));
    return true;
  });

  app.put<ById>('/api/buyer/:id/delay', (request) => {
    extendReceipt(app.state, findOwnOrder(request, request.params.id));
    return true;
  });

  app.get('/api/quorvel/order/pay/refresh', (request) => {
    const { orderId } = parseFields(request.query, { orderId: integer, orderType: oneOf(1) });
    // Despite being a GET, this hands the order to `confirmPayments`, so it isn't a plain read.
    confirmPayments(app.state, findOwnOrder(request, orderId));
    return true;
  });

  app.post('/api/quorvel/buyer/order/delete', (request) => {
    deleteOrder(app.state, findRequestedOrder(request));
    return true;
  });

  app.get('/api/quorvel/buyer/order/receiver-infos', (request) => {
    const { shopOrderId } = parseFields(request.query, { shopOrderId: integer });
    // Only asks whether the address may still change; the POST route below does the change.
    return canChangeReceiver(app.state, findOwnOrder(request, shopOrderId));
  });

  app.post<ById>('/api/quorvel/buyer/order/receiver-infos/:id', (request) => {
    const receiver = parseFields(request.body, {
      receiveUserName: nonEmptyText,
      mobile: nonEmptyText,
      phone: optional(text),
      province: nonEmptyText,
      provinceId: integer,
      city: nonEmptyText,
      cityId: integer,
      region: text,
      regionId: integer,
      street: optional(text),
      streetId: optional(integer),
      detail: nonEmptyText,
      postcode: optional(text),
    });
    // Optional parts that weren't sent become empty strings, so the new receiver has these fields
    // filled and doesn't take them over as undefined.
    return changeReceiver(app.state, findOwnOrder(request, request.params.id), {
      ...receiver,
      phone: receiver.phone ?? '',
      street: receiver.street ?? '',
      streetId: receiver.streetId ?? '',
      postcode: receiver.postcode ?? '',
    });
  });
}
