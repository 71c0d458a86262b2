import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { CatalogItem, Sku, SkuAttribute } from './item';

export interface ExchangeRequest {
  skuId?: Id;
  certificateId?: Id;
  receiverInfoId: Id;
}

/** A parcel with something exchanged; one whose `status` is -1 was called off. */
export interface ExchangeShipment {
  status: number;
  shipmentSerialNo: string;
  shipmentCorpCode: string;
  shipmentCorpName: string;
}

/** Something that was exchanged, for a gift certificate or for points. */
export interface ExchangeOrder<Given extends object = object> {
  order: {
    id: number;
    itemId: number;
    itemName: string;
    image: string;
    /** When it was exchanged. */
    updatedAt: number;
  } & Given;
  shipments?: ExchangeShipment[];
}

export type GiftOrder = ExchangeOrder<{
  /** What the order cost that earned the certificate. */
  orderFee: Fen;
  skuAttributes?: SkuAttribute[];
}>;

export type PointsOrder = ExchangeOrder<{
  /** The points given for it. */
  integral: number;
  /** JSON of the attributes. */
  skuAttributesJson?: string;
  /** 1 goods, 2 a code; also as a text. */
  stockType: number | string;
}>;

export const CertificateStatus = { usable: 0, exchanged: 1, void: 3 } as const;

/** Lets somebody choose a gift. */
export interface ExchangeCertificate {
  /** What the order cost that earned it. */
  orderFee: Fen;
  status: number;
}

export interface Gift {
  item: Pick<CatalogItem, 'id' | 'name' | 'highPrice' | 'listMainImage'>;
}

/** A zone of gifts as the server answers it. */
export interface ExchangeGrade {
  /** `minimum` is what an order has to reach for these gifts. */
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

/** A variant that points buy: its `price` is in points, `originPrice` what it costs elsewhere. */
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
