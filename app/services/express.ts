import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  ExpressCompany,
  ExpressRoute,
  ExpressTop,
  InstallOrder,
  OrderExpress,
  PlatformOrderQuery,
  ShipmentTrack,
  WaybillQuery,
} from 'app/domain/shipment';
import { hasTrackingNumber } from 'app/domain/shipment/waybill';

export const getExpressTop = () =>
  httpClient.get<ExpressTop | undefined>(url`/api/quorvel/express/top`).body();

export const getExpressInfo = (query: WaybillQuery) =>
  httpClient.get<ShipmentTrack>(url`/api/quorvel/expressBySN`).query(query).body();

export const getChannelInfo = (query: PlatformOrderQuery) =>
  httpClient.get<ShipmentTrack[]>(url`/api/quorvel/expressByOrder`).query(query).list();

export const getExpressCompanies = () =>
  httpClient.get<ExpressCompany[]>(url`/api/express-companies/list`).list();

/** All shipments and installations of an order. */
export const getOrderExpress = (orderId: Id) =>
  httpClient.get<OrderExpress>(url`/api/quorvel/order/express`).query({ orderId }).body();

export interface ExpressQuery extends WaybillQuery {
  /** Identifies the goods if the brand delivers them itself, because then there is no tracking number. */
  skuOrderId?: Id;
}

/** Tracking history of a parcel. */
export const getExpressRoute = ({ shipmentSerialNo, shipmentCorpCode, skuOrderId }: ExpressQuery) =>
  hasTrackingNumber(shipmentSerialNo)
    ? httpClient
        .get<ExpressRoute>(url`/api/quorvel/express`)
        .query({ shipmentSerialNo, shipmentCorpCode })
        .body()
    : httpClient
        .get<ExpressRoute>(url`/api/quorvel/quorvelLogisticExpress`)
        .query({ skuOrderId, shipmentCorpCode })
        .body();

export interface InstallQuery extends WaybillQuery {
  orderId: Id;
}

/** Installations of the goods in a parcel, with their progress. */
export const getOrderInstallInfo = ({ orderId, shipmentCorpCode, shipmentSerialNo }: InstallQuery) =>
  httpClient
    .get<InstallOrder[]>(url`/api/quorvel/install/info/${orderId}`)
    .query({ shipmentCorpCode, shipmentSerialNo })
    .list();
