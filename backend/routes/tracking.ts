import type {
  ExpressCompany,
  ExpressRoute,
  ExpressTop,
  ShipmentTrack,
  WaybillQuery,
} from 'app/records/shipment';
import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText, optional } from '../fields';
import { skuById } from '../records/catalogue';
import { parcelsOf } from '../records/ledger/book';
import { followedLine, followedOrder, ordersOf } from '../records/ledger/ownOrders';
import type { Waybill } from '../records/ledger/shipping';
import {
  arrivalOf,
  CARRIERS,
  expressOf,
  installOrdersOf,
  isBoughtAs,
  letterRouteOf,
  routeOf,
  shipmentTrackOf,
} from '../records/ledger/tracking';
import { member } from '../session';

const waybill = { shipmentSerialNo: nonEmptyText, shipmentCorpCode: nonEmptyText };

export function trackingCalls(app: FastifyInstance) {
  const isOf =
    ({ shipmentSerialNo, shipmentCorpCode }: WaybillQuery) =>
    ({ number, carrier }: Waybill) =>
      number === shipmentSerialNo && carrier === shipmentCorpCode;
  const parcelBy = (asked: WaybillQuery) => app.state.book.parcels.find(isOf(asked));

  /** The latest parcel that is on its way. */
  app.get('/api/quorvel/express/top', (request): ExpressTop | undefined => {
    const travelling = ordersOf(app.state, member(request))
      .flatMap((order) => parcelsOf(app.state.book, order.id).map((parcel) => ({ order, parcel })))
      .filter(({ parcel }) => parcel.number && !arrivalOf(app.state, parcel))
      .sort((one, other) => other.parcel.at - one.parcel.at);
    if (!travelling.length) return undefined;
    const [{ order, parcel }] = travelling;
    const { state, steps } = routeOf(app.state, parcel);
    return {
      orderId: order.id,
      images: order.lines
        .filter(({ id }) => parcel.pieces[id])
        .map(({ skuId }) => skuById(app.state.catalogue, skuId).sku.image),
      orderExpressTrack: { state, lastStep: steps[0] },
    };
  });

  app.get('/api/quorvel/order/express', (request) => {
    const { orderId } = fields(request.query, { orderId: integer });
    return expressOf(app.state, followedOrder(app.state, member(request), orderId));
  });

  /** Who knows a waybill's number may follow it. */
  app.get('/api/quorvel/express', (request): ExpressRoute => {
    const asked = fields(request.query, waybill);
    const parcel = parcelBy(asked);
    if (parcel) return routeOf(app.state, parcel);
    const letter = app.state.book.invoices.find(isOf(asked));
    return letter ? letterRouteOf(app.state, letter) : { steps: [] };
  });

  app.get('/api/quorvel/expressBySN', (request): ShipmentTrack => {
    const parcel = parcelBy(fields(request.query, waybill));
    return parcel ? shipmentTrackOf(app.state, parcel) : {};
  });

  app.get('/api/quorvel/expressByOrder', (request): ShipmentTrack[] => {
    const { platform, orderId } = fields(request.query, { platform: nonEmptyText, orderId: nonEmptyText });
    const order = app.state.book.orders.find((one) => isBoughtAs(one, platform, orderId));
    return order
      ? parcelsOf(app.state.book, order.id).map((parcel) => shipmentTrackOf(app.state, parcel))
      : [];
  });

  app.get('/api/quorvel/quorvelLogisticExpress', (request): ExpressRoute => {
    const { skuOrderId } = fields(request.query, {
      skuOrderId: optional(integer),
      shipmentCorpCode: nonEmptyText,
    });
    if (!skuOrderId) return { steps: [] };
    const { order, line } = followedLine(app.state, member(request), skuOrderId);
    const parcel = parcelsOf(app.state.book, order.id).find(({ pieces }) => pieces[line.id]);
    return parcel ? routeOf(app.state, parcel) : { steps: [] };
  });

  app.get('/api/express-companies/list', (): ExpressCompany[] =>
    Object.entries(CARRIERS).map(([code, name]) => ({ code, name })),
  );

  app.get<{ Params: { id: string } }>('/api/quorvel/install/info/:id', (request) => {
    const asked = fields(request.query, waybill);
    const order = followedOrder(app.state, member(request), integer(request.params.id, 'id'));
    return parcelsOf(app.state.book, order.id)
      .filter(isOf(asked))
      .flatMap((parcel) => installOrdersOf(app.state, order, parcel));
  });
}
