import type { Id } from 'app/core/id';
import type { CatalogItem } from './item';
import type { SkuOrder } from './order';

/** A tracking event of a shipment. */
export interface RouteStep {
  desc: string;
  time: string;
}

/** The latest shipment of the user. */
export interface ExpressTop {
  orderId: Id;
  images?: string[];
  orderExpressTrack?: { state?: string; lastStep?: RouteStep };
  /** The server sends this field here or in `orderExpressTrack`. */
  lastStep?: RouteStep;
}

/** Delivery and installation by a service company. */
export interface InstallOrder {
  installOrderNo?: string;
  itemName?: string;
  quantity?: number;
  company?: string;
  contact?: string;
  mobile?: string;
  steps?: RouteStep[];
}

/** Result of tracking a shipment. */
export interface ShipmentTrack {
  shipmentCorpCode?: string;
  shipmentSerialNo?: string;
  express?: { steps?: RouteStep[] };
  install?: InstallOrder[];
}

export interface WaybillQuery {
  shipmentCorpCode: string;
  shipmentSerialNo: string;
}

export interface PlatformOrderQuery {
  platform: string;
  orderId: string;
}

/** Tracking history of a parcel. */
export interface ExpressRoute {
  /** Tracking events, newest first. */
  steps?: RouteStep[];
  state?: string;
}

export interface ExpressTrack extends ExpressRoute {
  shipmentCorpCode: string;
  shipmentCorpName: string;
  shipmentSerialNo: string;
}

/** Goods of an order that are shipped together. */
export interface Shipment {
  shipmentCorpCode: string;
  shipmentCorpName: string;
  shipmentSerialNo: string;
  /** Number of pieces by variant ID. */
  skuInfos: Record<string, number>;
  expressTracks: ExpressTrack[];
  installInfoTracks: InstallOrder[];
  extra: {
    /** Set if the goods are also installed. */
    installInfo?: unknown;
    /** Shown instead of the tracking history if the brand delivers the goods itself. */
    remark?: string;
  };
}

export interface OrderExpress {
  shipments?: Shipment[];
  skuOrders?: SkuOrder[];
  items?: CatalogItem[];
}

export interface ExpressCompany {
  code: string;
  name: string;
}
