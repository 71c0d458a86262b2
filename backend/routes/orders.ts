import type { OrderCount } from 'app/records/order';
import { OrderStatus } from 'app/records/order';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, nonEmptyText, oneOf, optional, text } from '../fields';
import { PAGE, pageOf } from '../paging';
import { OWN_SHOP, skuById } from '../records/catalogue';
import type { Order } from '../records/ledger/order';
import {
  canChangeReceiver,
  cancelOrder,
  changeReceiver,
  confirmReceipt,
  deleteOrder,
  putOffReceipt,
} from '../records/ledger/orderChanges';
import { orderRecordOf } from '../records/ledger/orderRecord';
import { standingOf } from '../records/ledger/orderStatus';
import { followedOrder, ordersOf, ownOrder } from '../records/ledger/ownOrders';
import { hearOfPayments } from '../records/ledger/pay';
import { isReviewed } from '../records/ledger/reviewed';
import { member, shopOf } from '../session';

interface ById {
  Params: { id: string };
}

export function orderCalls(app: FastifyInstance) {
  const byId = (request: FastifyRequest, id: unknown) =>
    ownOrder(app.state, member(request), integer(id, 'orderId'));
  const asked = (request: FastifyRequest) =>
    byId(request, fields(request.query, { orderId: integer }).orderId);

  const formerOf = (order: Order) => standingOf(app.state, order).former;
  /** The mall itself shows those of all shops, a partner's only its own. */
  const shown = (request: FastifyRequest) => {
    const shop = shopOf(request);
    return ordersOf(app.state, member(request)).filter(
      ({ done, shopId }) => !done.deleted && (shop === OWN_SHOP || shopId === shop),
    );
  };

  const holds = ({ id, lines }: Order, words: string) =>
    String(id).includes(words) ||
    lines.some(({ skuId }) => skuById(app.state.catalogue, skuId).goods.item.name.includes(words));

  app.get('/api/quorvel/buyer/order/paging', (request) => {
    const { statusStr, id, orderIdOrItemName, ...page } = fields(request.query, {
      ...PAGE,
      statusStr: optional(integer),
      id: optional(integer),
      orderIdOrItemName: optional(text),
    });
    const orders = shown(request).filter(
      (order) =>
        (!id || order.id === id) &&
        (!orderIdOrItemName || holds(order, orderIdOrItemName.trim())) &&
        (statusStr === undefined || formerOf(order) === statusStr),
    );
    const { data, ...rest } = pageOf(orders, page);
    return { data: data.map((order) => orderRecordOf(app.state, order)), ...rest };
  });

  /** Several ids may stand joined by "、": then the first order is told. */
  app.get<ById>('/api/quorvel/order/:id/detail', (request) =>
    orderRecordOf(
      app.state,
      followedOrder(app.state, member(request), integer(request.params.id.split('、')[0], 'orderId')),
    ),
  );

  app.get('/api/quorvel/order/count', (request): OrderCount => {
    const person = member(request);
    const orders = shown(request).map((order) => ({ order, standing: standingOf(app.state, order) }));
    const count = (status: number) => orders.filter(({ standing }) => standing.former === status).length;
    const received = orders.flatMap(({ order, standing }) =>
      order.lines.filter(
        ({ id, belongsTo }) => !belongsTo && standing.lines.get(id)?.former === OrderStatus.received,
      ),
    );
    const commentedSku = received.filter((line) => isReviewed(app.state, line)).length;
    return {
      waitPay: count(OrderStatus.unpaid),
      waitDelivery: count(OrderStatus.paid),
      waitReceipt: count(OrderStatus.sent),
      waitCommentSku: received.length - commentedSku,
      commentedSku,
      auditRetailer: app.state.book.ties.filter(
        ({ ownerId, accepted, refused, ended }) => ownerId === person.id && !accepted && !refused && !ended,
      ).length,
    };
  });

  app.post('/api/quorvel/buyer/order/cancel', (request) => {
    cancelOrder(app.state, asked(request), 'buyer');
    return true;
  });

  app.post('/api/buyer/confirm', (request) => {
    const { orderId } = fields(request.body, { orderId: integer, orderType: oneOf(1) });
    confirmReceipt(app.state, byId(request, orderId));
    return true;
  });

  app.put<ById>('/api/buyer/:id/delay', (request) => {
    putOffReceipt(app.state, byId(request, request.params.id));
    return true;
  });

  app.get('/api/quorvel/order/pay/refresh', (request) => {
    const { orderId } = fields(request.query, { orderId: integer, orderType: oneOf(1) });
    hearOfPayments(app.state, byId(request, orderId));
    return true;
  });

  app.post('/api/quorvel/buyer/order/delete', (request) => {
    deleteOrder(app.state, asked(request));
    return true;
  });

  app.get('/api/quorvel/buyer/order/receiver-infos', (request) => {
    const { shopOrderId } = fields(request.query, { shopOrderId: integer });
    return canChangeReceiver(app.state, byId(request, shopOrderId));
  });

  app.post<ById>('/api/quorvel/buyer/order/receiver-infos/:id', (request) => {
    const receiver = fields(request.body, {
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
    return changeReceiver(app.state, byId(request, request.params.id), {
      ...receiver,
      phone: receiver.phone ?? '',
      street: receiver.street ?? '',
      streetId: receiver.streetId ?? '',
      postcode: receiver.postcode ?? '',
    });
  });
}
