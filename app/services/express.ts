import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type {
  ExpressCompany,
  ExpressTop,
  PlatformOrderQuery,
  ShipmentTrack,
  WaybillQuery,
} from 'app/records/shipment';

export const getExpressTop = () =>
  httpClient.get<ExpressTop | undefined>(url`/api/quorvel/express/top`).body();

export const getExpressInfo = (query: WaybillQuery) =>
  httpClient.get<ShipmentTrack>(url`/api/quorvel/expressBySN`).query(query).body();

export const getChannelInfo = (query: PlatformOrderQuery) =>
  httpClient.get<ShipmentTrack[]>(url`/api/quorvel/expressByOrder`).query(query).list();

export const getExpressCompanies = () =>
  httpClient.get<ExpressCompany[]>(url`/api/express-companies/list`).list();
