import type { Fen } from 'app/core/format/money';

/** Item types that need special handling; any other value is an ordinary item. */
export const ItemType = {
  gift: 3,
  points: 5,
  valueAdded: 6,
  exchange: 7,
  activity: 8,
} as const;

/** Whether the item is paid for with points. `type` can be a string, because operators enter it in the CMS. */
export const isForPoints = ({ type }: { type?: number | string }) =>
  Number(type) === ItemType.points || Number(type) === ItemType.exchange;

/** An item of the catalogue. Prices are in points instead of fen if `isForPoints(item)`. */
export interface CatalogItem {
  id: number;
  name: string;
  type: number;
  /** -1: delisted, -2: frozen, -3: deleted. Any other value: on sale. */
  status: number;
  /** 1: the item is shown as sold out. */
  channel?: number;
  shopId: number;
  shopName: string;
  mainImage: string;
  listMainImage?: string;
  lowPrice: Fen;
  highPrice: Fen;
  /** If set, it is shown instead of the range from `lowPrice` to `highPrice`. */
  price?: Fen;
  /** Stock in the region of the request. */
  stockQuantity: number;
  saleQuantity?: number;
  specification?: string;
  /** HTML, shown below the name. */
  advertise?: string;
  extra?: {
    videoId?: string;
    defaultSkuId?: number | string;
    /** JSON object of type `ItemTag`, shown in front of the name. */
    tagInfo?: string;
    /** Label of the regular price, for items that are paid for with points. */
    originalPriceName?: string;
  };
}

export interface ItemTag {
  isShowOnDetail?: boolean | string;
  name?: string;
  /** Hex color without "#". */
  bgColor?: string;
  fontColor?: string;
}

export interface SkuAttribute {
  attrKey: string;
  attrVal: string;
}

/** An attribute, such as the color, with the values that the user can choose from. */
export interface SkuAttributeGroup {
  attrKey: string;
  skuAttributes: { attrVal: string; showImage?: boolean; image?: string }[];
}

/** A variant of an item. */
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
  /** `originPrice` is the list price, shown struck through. */
  extraPrice?: { originPrice?: Fen };
  /** `onlineStockQuantity` is the part of the stock that may be sold online. */
  extra?: { onlineStockQuantity?: number };
  /** Price and quantity of the variant as part of a bundle. */
  freeMixInfo?: { price: Fen; quantity: number };
  /** Set by the app on variants that are paid for with points. */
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
  /**
   * The previous screen has already loaded this image in the default size. Request that size again to hit the cache.
   */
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

/** All data of the item screen, except promotions. */
export interface ItemForView {
  item: Partial<CatalogItem>;
  skus: Sku[];
  itemDetail: ItemDetail;
  imageInfos: { url: string }[];
  groupedSkuAttrs: SkuAttributeGroup[];
  /** Service guarantees, such as free returns. */
  serviceAttributes?: AttributeGroup[];
  /** Specifications, shown on the detail tab. */
  groupedOtherAttributes: AttributeGroup[];
  /** Why the user can't buy the item; undefined if they can. */
  warning?: string;
}

export interface ItemCommissionInfo {
  type: 'sku' | 'item';
  id: number;
  commission: Fen;
  /** In hundredths of a percent. */
  commissionRate: number;
}

/** A value-added service, such as an extended warranty, that can be bought with a variant. */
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

/** An item in search results and product lists. */
export interface ItemCard {
  id: number;
  name: string;
  mainImage: string;
  lowPrice: Fen;
  highPrice: Fen;
  /** If set, it is shown instead of the range from `lowPrice` to `highPrice`. */
  price?: Fen;
  saleQuantity?: number;
  /** 0: sold out */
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
