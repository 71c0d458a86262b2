import type { Id } from 'app/core/id';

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
