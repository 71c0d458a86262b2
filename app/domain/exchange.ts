import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { CatalogItem, Sku, SkuAttribute } from './item';

export interface ExchangeRequest {
  skuId?: Id;
  certificateId?: Id;
  receiverInfoId: Id;
}

/** Shipment of an exchanged item. `status` -1: cancelled. */
export interface ExchangeShipment {
  status: number;
  shipmentSerialNo: string;
  shipmentCorpCode: string;
  shipmentCorpName: string;
}

/** An item that the user got for a gift certificate or for points. */
export interface ExchangeOrder<Given extends object = object> {
  order: {
    id: number;
    itemId: number;
    itemName: string;
    image: string;
    /** Time of the exchange. */
    updatedAt: number;
  } & Given;
  shipments?: ExchangeShipment[];
}

export type GiftOrder = ExchangeOrder<{
  /** Amount of the order that earned the certificate. */
  orderFee: Fen;
  skuAttributes?: SkuAttribute[];
}>;

export type PointsOrder = ExchangeOrder<{
  /** Points paid for the item. */
  integral: number;
  /** JSON array of `SkuAttribute`. */
  skuAttributesJson?: string;
  /** 1: physical goods, 2: a redemption code. Can be a string. */
  stockType: number | string;
}>;

export const CertificateStatus = { usable: 0, exchanged: 1, void: 3 } as const;

/** Entitles the user to choose a gift after a large order. */
export interface ExchangeCertificate {
  /** Amount of the order that earned the certificate. */
  orderFee: Fen;
  status: number;
}

export interface Gift {
  item: Pick<CatalogItem, 'id' | 'name' | 'highPrice' | 'listMainImage'>;
}

/** A gift tier as the server returns it. */
export interface ExchangeGrade {
  /** `minimum` is the order amount that is needed for the gifts of this tier. */
  grade?: { id: number | string; minimum?: Fen; text?: string };
  paging?: { data?: Gift[] };
}

export interface GiftZone {
  id: number | string;
  minimum: Fen;
  text: string;
  gifts: Gift[];
}

export const toGiftZones = (grades: ExchangeGrade[]): GiftZone[] =>
  grades.flatMap(({ grade, paging }) =>
    grade && paging
      ? [{ id: grade.id, minimum: grade.minimum ?? 0, text: grade.text ?? '', gifts: paging.data ?? [] }]
      : [],
  );

/** A variant paid for with points: `price` is in points, `extraPrice.originPrice` is its regular price in fen. */
export interface PointsSku extends Pick<Sku, 'price' | 'extraPrice'> {
  extra?: { originPriceName?: string; isDefaultSku?: string };
}

export interface PointsExchangeEntry {
  item: Pick<CatalogItem, 'id' | 'name' | 'mainImage'>;
  skuWithStocks?: { sku: PointsSku }[];
}

export interface IntegralExchangeGroup {
  groupName: string;
  items?: PointsExchangeEntry[];
}
