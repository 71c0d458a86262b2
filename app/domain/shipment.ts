import type { Id } from 'app/core/id';
import type { CatalogItem } from './item';
import type { SkuOrder } from './order';

/** One step of a parcel's way. */
export interface RouteStep {
  desc: string;
  time: string;
}

/** The user's latest shipment. */
export interface ExpressTop {
  orderId: Id;
  images?: string[];
  orderExpressTrack?: { state?: string; lastStep?: RouteStep };
  /** Here or in the track. */
  lastStep?: RouteStep;
}

/** A delivery-and-installation order. */
export interface InstallOrder {
  installOrderNo?: string;
  itemName?: string;
  quantity?: number;
  company?: string;
  contact?: string;
  mobile?: string;
  steps?: RouteStep[];
}

/** A shipment as the tracking queries answer it. */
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

/** Where a parcel is. */
export interface ExpressRoute {
  /** The present step first. */
  steps?: RouteStep[];
  state?: string;
}

export interface ExpressTrack extends ExpressRoute {
  shipmentCorpCode: string;
  shipmentCorpName: string;
  shipmentSerialNo: string;
}

/** A part of an order that travels together. */
export interface Shipment {
  shipmentCorpCode: string;
  shipmentCorpName: string;
  shipmentSerialNo: string;
  /** Pieces by SKU id. */
  skuInfos: Record<string, number>;
  expressTracks: ExpressTrack[];
  installInfoTracks: InstallOrder[];
  extra: {
    /** Set when there is an installation to follow. */
    installInfo?: unknown;
    /** Shown in place of a way when the maker's own people deliver. */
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
