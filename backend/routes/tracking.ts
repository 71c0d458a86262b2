/*
 * Answers questions about where parcels and mailed invoices are. Routes find a parcel either by
 * its waybill, meaning number plus carrier, or through an order, and the tracking helpers turn it
 * into the shape the route promises. Lookups through the user's own orders need a login, while
 * those by waybill or by platform order number don't. For a parcel that isn't found, the tracking
 * routes give an empty result rather than an error.
 */
import type {
  ExpressCompany,
  ExpressRoute,
  ExpressTop,
  ShipmentTrack,
  WaybillQuery,
} from 'app/domain/shipment';
import type { FastifyInstance } from 'fastify';
import { findSku } from '../domain/catalog/catalog';
import { getParcels } from '../domain/ledger';
import { findBuyerOrSellerLine, findBuyerOrSellerOrder, getBuyerOrders } from '../domain/orders/findOrders';
import type { Waybill } from '../domain/shipping/ship';
import {
  CARRIERS,
  getArrivalTime,
  getInvoiceLetterRoute,
  getParcelRoute,
  matchesOrderNumber,
  toInstallOrders,
  toOrderExpress,
  toShipmentTrack,
} from '../domain/shipping/tracking';
import { integer, nonEmptyText, optional, parseFields } from '../parseFields';
import { requireUser } from '../session';

/**
 * Shared by the routes that identify a shipment by waybill, so both parts are required in each of
 * them.
 */
const waybill = { shipmentSerialNo: nonEmptyText, shipmentCorpCode: nonEmptyText };

export function trackingRoutes(app: FastifyInstance) {
  // Curried so that the result can be passed straight to `find` or `filter`. It fits parcels and
  // invoice letters alike, since both carry `number` and `carrier`. The number alone isn't enough:
  // the same number at another carrier doesn't match.
  const isSameWaybill =
    ({ shipmentSerialNo, shipmentCorpCode }: WaybillQuery) =>
    ({ number, carrier }: Waybill) =>
      number === shipmentSerialNo && carrier === shipmentCorpCode;
  const findParcel = (query: WaybillQuery) => app.state.ledger.parcels.find(isSameWaybill(query));

  /** The user's newest parcel that hasn't arrived yet. */
  app.get('/api/quorvel/express/top', (request): ExpressTop | undefined => {
    // Each parcel stays paired with its order, because the answer needs the order's lines as well.
    // Parcels without a number are skipped, and the sort puts the latest `sentAt` first.
    const travelling = getBuyerOrders(app.state, requireUser(request))
      .flatMap((order) => getParcels(app.state.ledger, order.id).map((parcel) => ({ order, parcel })))
      .filter(({ parcel }) => parcel.number && !getArrivalTime(app.state, parcel))
      .sort((one, other) => other.parcel.sentAt - one.parcel.sentAt);
    if (!travelling.length) return undefined;
    const [{ order, parcel }] = travelling;
    // `steps[0]` is reported as the last step below, which relies on the route listing its newest
    // step first.
    const { state, steps } = getParcelRoute(app.state, parcel);
    return {
      orderId: order.id,
      images: order.lines
        .filter(({ id }) => parcel.quantities[id])
        .map(({ skuId }) => findSku(app.state.catalog, skuId).sku.image),
      orderExpressTrack: { state, lastStep: steps[0] },
    };
  });

  app.get('/api/quorvel/order/express', (request) => {
    const { orderId } = parseFields(request.query, { orderId: integer });
    return toOrderExpress(app.state, findBuyerOrSellerOrder(app.state, requireUser(request), orderId));
  });

  /** Tracks a parcel or a mailed invoice for anyone who knows its number, without a login. */
  app.get('/api/quorvel/express', (request): ExpressRoute => {
    const query = parseFields(request.query, waybill);
    const parcel = findParcel(query);
    // Parcels take precedence over invoice letters. A waybill that matches neither gives an empty
    // list of steps.
    if (parcel) return getParcelRoute(app.state, parcel);
    const letter = app.state.ledger.invoices.find(isSameWaybill(query));
    return letter ? getInvoiceLetterRoute(app.state, letter) : { steps: [] };
  });

  app.get('/api/quorvel/expressBySN', (request): ShipmentTrack => {
    const parcel = findParcel(parseFields(request.query, waybill));
    return parcel ? toShipmentTrack(app.state, parcel) : {};
  });

  app.get('/api/quorvel/expressByOrder', (request): ShipmentTrack[] => {
    const { platform, orderId } = parseFields(request.query, {
      platform: nonEmptyText,
      orderId: nonEmptyText,
    });
    // The order is searched among all orders, not just those of a user, as this route has no
    // login.
    const order = app.state.ledger.orders.find((one) => matchesOrderNumber(one, platform, orderId));
    return order
      ? getParcels(app.state.ledger, order.id).map((parcel) => toShipmentTrack(app.state, parcel))
      : [];
  });

  app.get('/api/quorvel/quorvelLogisticExpress', (request): ExpressRoute => {
    const { skuOrderId } = parseFields(request.query, {
      skuOrderId: optional(integer),
      shipmentCorpCode: nonEmptyText,
    });
    // Without an id, or with 0, the answer is empty before requireUser runs, so this case needs no
    // login.
    if (!skuOrderId) return { steps: [] };
    const { order, line } = findBuyerOrSellerLine(app.state, requireUser(request), skuOrderId);
    const parcel = getParcels(app.state.ledger, order.id).find(({ quantities }) => quantities[line.id]);
    return parcel ? getParcelRoute(app.state, parcel) : { steps: [] };
  });

  app.get('/api/express-companies/list', (): ExpressCompany[] =>
    Object.entries(CARRIERS).map(([code, name]) => ({ code, name })),
  );

  app.get<{ Params: { id: string } }>('/api/quorvel/install/info/:id', (request) => {
    const query = parseFields(request.query, waybill);
    const order = findBuyerOrSellerOrder(app.state, requireUser(request), integer(request.params.id, 'id'));
    // Only parcels of this order are compared with the waybill, so a waybill from another order
    // gives an empty list.
    return getParcels(app.state.ledger, order.id)
      .filter(isSameWaybill(query))
      .flatMap((parcel) => toInstallOrders(app.state, order, parcel));
  });
}
