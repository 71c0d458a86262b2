import type { Fen } from 'app/core/format/money';

/** What an item is, by its `type`; any other number is an ordinary item. */
export const ItemType = {
  gift: 3,
  points: 5,
  valueAdded: 6,
  exchange: 7,
  activity: 8,
} as const;

/** These are paid with points. Operators type the number as a text. */
export const isForPoints = ({ type }: { type?: number | string }) =>
  Number(type) === ItemType.points || Number(type) === ItemType.exchange;

/** One product. Points items are priced in points. */
export interface CatalogItem {
  id: number;
  name: string;
  type: number;
  /** -1 off the shelf, -2 frozen, -3 deleted; anything else is on sale. */
  status: number;
  /** 1 shows the item as sold out. */
  channel?: number;
  shopId: number;
  shopName: string;
  mainImage: string;
  listMainImage?: string;
  lowPrice: Fen;
  highPrice: Fen;
  /** Given, it stands in place of the range. */
  price?: Fen;
  /** The stock in the region asked for. */
  stockQuantity: number;
  saleQuantity?: number;
  specification?: string;
  /** HTML under the name. */
  advertise?: string;
  extra?: {
    videoId?: string;
    defaultSkuId?: number | string;
    /** JSON of the `ItemTag` before the name. */
    tagInfo?: string;
    /** What the price in money is called on a points item. */
    originalPriceName?: string;
  };
}

export interface ItemTag {
  isShowOnDetail?: boolean | string;
  name?: string;
  /** Hexadecimal digits. */
  bgColor?: string;
  fontColor?: string;
}

export interface SkuAttribute {
  attrKey: string;
  attrVal: string;
}

/** One row of the variant selector. */
export interface SkuAttributeGroup {
  attrKey: string;
  skuAttributes: { attrVal: string; showImage?: boolean; image?: string }[];
}

/** One saleable variant of an item. */
export interface Sku {
  id: number;
  itemId: number;
  name: string;
  price: Fen;
  status?: number;
  stockQuantity: number;
  attrs?: SkuAttribute[];
  image?: string;
  skuCode?: string;
  extraPrice?: { originPrice?: Fen };
  extra?: { onlineStockQuantity?: number };
  freeMixInfo?: { price: Fen; quantity: number };
  /** Set on the variants of points items, together with the fields of their points stock. */
  isArbitrage?: true;
}

export interface AttributeGroup {
  group: string;
  groupName?: string;
  otherAttributes: { attrKey: string; attrVal: string; image?: string }[];
}

export interface ItemImage {
  name?: string | null;
  url: string;
  /** Shown elsewhere already, in the standard size. */
  isDefault?: boolean;
  customProps?: { width: number; height: number };
}

export interface ItemDetail {
  itemId?: number;
  service?: string;
  wapImages?: ItemImage[];
  images?: ItemImage[];
  wapDetail?: string;
  detail?: string;
  advertorial?: string;
}

/** Everything that the item screen draws of the item itself. */
export interface ItemForView {
  item: Partial<CatalogItem>;
  skus: Sku[];
  itemDetail: ItemDetail;
  imageInfos: { url: string }[];
  groupedSkuAttrs: SkuAttributeGroup[];
  /** The mall's guarantees. */
  serviceAttributes?: AttributeGroup[];
  /** The parameters of the detail tab. */
  groupedOtherAttributes: AttributeGroup[];
  /** Given when the account may not buy the item. */
  warning?: string;
}

export interface ItemCommissionInfo {
  type: 'sku' | 'item';
  id: number;
  commission: Fen;
  /** Hundredths of a percent. */
  commissionRate: number;
}

/** A value-added service that is offered with a variant. */
export interface ValueAddedOffer {
  id: number;
  name: string;
  price: Fen;
}

export interface ItemVideoInfo {
  playInfos?: { definition: string; playURL: string }[];
}

export interface ItemAdvert {
  advertisement?: { detail?: string };
}

/** The product card of search results and goods lists. */
export interface ItemCard {
  id: number;
  name: string;
  mainImage: string;
  lowPrice: Fen;
  highPrice: Fen;
  /** Given, it stands in place of the range. */
  price?: Fen;
  saleQuantity?: number;
  /** 0: sold out. */
  saleStatus?: number;
  tag?: { name: string; bgColor?: string; fontColor?: string };
  promotionTypes?: number[];
  promotionTags?: {
    promotionType: number;
    tagDesc: string;
    promotionInfo?: { status?: number; channel?: number | string };
  }[];
  warmTag?: { promotionType: number; tagDesc: string };
}
