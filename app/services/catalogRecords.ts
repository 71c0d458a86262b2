import type { Fen } from 'app/core/format/money';

/** One page of a list: `total` counts the rows of all pages. */
export interface Paging<Row> {
  data: Row[];
  total: number;
  empty: boolean;
}

/** What an item is, by its `type`; any other number is an ordinary item. */
export const ItemType = {
  gift: 3,
  points: 5,
  valueAdded: 6,
  exchange: 7,
  activity: 8,
} as const;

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

/** A promotion or coupon as it is defined. Some of its fields hold JSON texts. */
export interface Promotion {
  id: number;
  name: string;
  type: number;
  startAt: number;
  endAt: number;
  conditionParams?: {
    conditionFee?: Fen;
    conditionType?: string;
    condition?: string;
    conditions?: string;
  };
  behaviorParams?: {
    reduceFee?: Fen;
    returnFee?: Fen;
    discountType?: string;
    promotionIds?: string;
    couponPromotionIds?: string;
    skusWithDiscount?: string;
    skusWithSeckill?: string;
    skusWithBooking?: string;
  };
  extra?: {
    bookingStartAt?: number;
    bookingEndAt?: number;
    orderStartAt?: number;
    orderEndAt?: number;
    warmupEnable?: string | number;
    warmupStartAt?: number;
    warmupTitle?: string;
    whiteRegionIds?: string;
    blackRegionIds?: string;
    buyTitleEnable?: string | number;
    restrictions?: string;
  };
}

/** A coupon that can be claimed. */
export interface ClaimableCoupon {
  promotion: Promotion;
  hasReceived?: boolean;
}

/** The live figures of one variant under a promotion. */
export interface PromotionInfo {
  canBuyQuantity?: number;
  remainStockQuantity?: number;
  bookingQuantity?: number;
  /** 1 booking open, 2 booking closed and sale not yet open. */
  bookingStatus?: number;
  hasBooked?: boolean;
  /** In percent of the price. */
  discount?: number;
  reduceFee?: Fen;
  timeInfo?: {
    depositStartAt: number;
    depositEndAt: number;
    finalPaymentStartAt: number;
    finalPaymentEndAt: number;
    predictDeliverTime?: number;
  };
  depositInfo?: {
    startAt: number;
    endAt: number;
    depositFee: Fen;
    expandedDepositFee?: Fen;
    tieredPricingByTime?: unknown;
  }[];
}

export interface SkuWithPromotion {
  sku: Sku;
  promotionPrice: Fen;
  promotionInfo?: PromotionInfo;
  buyCount?: number;
  noticCount?: number;
}

export interface SkuPromotion {
  promotion: Promotion;
  skuWithPromotions: SkuWithPromotion[];
}

export interface ItemPromotions {
  skuPromotions: SkuPromotion[];
  /** The promotion in force for each variant. */
  skuPricesByDefaultPromotion: { skuId: number; promotionId: number; promotionType: number }[];
  warmupSkuPromotion: SkuPromotion | null;
  gitftPromotion: Partial<SkuPromotion>;
  shopPromotions: Promotion[];
  itemCoupons: ClaimableCoupon[];
  shopCoupons: ClaimableCoupon[];
  /** What the one who looks earns by selling the item, and whether it may be shown. */
  commissionInfos?: ItemCommissionInfo[];
  isLoginAndLdap?: boolean;
  isRetailer?: boolean;
  showO2oCommissionRate?: boolean;
  /** Pays for a review. */
  commentPromotion?: { behaviorParams?: { refundFee?: Fen } } | null;
}

export interface ItemCommissionInfo {
  type: 'sku' | 'item';
  id: number;
  commission: Fen;
  /** Hundredths of a percent. */
  commissionRate: number;
}

/** An item with those of its variants that belong to a combination. */
export interface FreemixItem {
  item: CatalogItem;
  skus: Sku[];
  /** The most that one of its variants is cheaper by. */
  maxDiscount?: Fen;
}

export interface FreemixPromotion {
  promotion: Promotion;
  mainItemWithSkus: FreemixItem;
  mixedItemsWithSkus: FreemixItem[];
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

/** A review, the buyer's follow-up or an official reply. */
export interface Comment {
  id: number;
  parentId?: number;
  /** Among replies: 1 the buyer's follow-up, 2 an official reply. */
  belongUserType?: number;
  createdAt: number;
  userName: string;
  userAvatar?: string;
  describe?: number;
  express?: number;
  service?: number;
  context: string;
  images?: { url: string }[];
  skuAttrs?: SkuAttribute[];
  /** `days` after the purchase a follow-up was written. */
  extra?: { anonymous?: string; days?: number };
  /** Whose official reply it is. */
  shopName?: string;
}

export interface CommentRow {
  comment: Comment;
  replies: Comment[];
}

export interface CommentSummary {
  count?: number;
  displayCount?: number;
  pursueCount?: number;
  describe?: number;
}

export interface CommentTag {
  id: number;
  name: string;
  count: number;
  positive: boolean;
}
