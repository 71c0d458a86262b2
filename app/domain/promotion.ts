import type { Fen } from 'app/core/format/money';
import type { ClaimableCoupon } from './coupon';
import type { CatalogItem, ItemCommissionInfo, Sku, SkuAttributeGroup } from './item';

/** A promotion or coupon. Many fields contain JSON strings. */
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
    /** JSON array of `SkuActivityEntry`. */
    skusWithDiscount?: string;
    /** JSON array of `SkuActivityEntry`. */
    skusWithSeckill?: string;
    /** JSON array of `SkuActivityEntry`. */
    skusWithBooking?: string;
    /** Only for presales: JSON object with the start and end of the final payment. */
    skuWithPresaleTimeInfo?: string;
    skusWithDepositInfo?: string;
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
    /** 1: users can give the coupon to someone else. */
    canGiveAway?: boolean | number | string;
    /** Discount of a Q code, as text. */
    discountLevel?: string;
    /** "1": friends can use the same Q code. */
    isCommon?: string;
    /** "true": the promotion is limited to some regions. */
    areaLimited?: string;
  };
}

/** Current numbers of a variant in a promotion. */
export interface PromotionInfo {
  /** How many pieces the user can still buy. */
  canBuyQuantity?: number;
  /** Stock that is left for the promotion. */
  remainStockQuantity?: number;
  bookingQuantity?: number;
  /** 1: booking is open, 2: booking has ended, but the sale hasn't started */
  bookingStatus?: number;
  hasBooked?: boolean;
  /** Sale price in percent of the regular price: 85 means 15 % off. */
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
  /** Number of users who have bought it in the promotion. */
  buyCount?: number;
  /** Number of users who have set a reminder. */
  noticCount?: number;
}

export interface SkuPromotion {
  promotion: Promotion;
  skuWithPromotions: SkuWithPromotion[];
}

export interface ItemPromotions {
  skuPromotions: SkuPromotion[];
  /** The promotion that applies to each variant. */
  skuPricesByDefaultPromotion: { skuId: number; promotionId: number; promotionType: number }[];
  /** A promotion that is announced but hasn't started. */
  warmupSkuPromotion: SkuPromotion | null;
  gitftPromotion: Partial<SkuPromotion>;
  shopPromotions: Promotion[];
  itemCoupons: ClaimableCoupon[];
  shopCoupons: ClaimableCoupon[];
  /**
   * Commission that the user earns by selling the item. `isLoginAndLdap`, `isRetailer` and `showO2oCommissionRate`
   * decide whether it is shown.
   */
  commissionInfos?: ItemCommissionInfo[];
  isLoginAndLdap?: boolean;
  isRetailer?: boolean;
  showO2oCommissionRate?: boolean;
  /** Cash back for writing a review. */
  commentPromotion?: { behaviorParams?: { refundFee?: Fen } } | null;
}

/** An item of a bundle, with the variants that are part of it. */
export interface FreemixItem {
  item: CatalogItem;
  /** The bundle price is either in the variant or next to it, depending on the endpoint. */
  skus: (Sku | { sku: Sku; freeMixInfo?: Sku['freeMixInfo'] })[];
  groupedSkuAttrs?: SkuAttributeGroup[];
  /** The highest discount of a variant as part of the bundle. */
  maxDiscount?: Fen;
}

export interface FreemixPromotion {
  promotion: Promotion;
  mainItemWithSkus: FreemixItem;
  mixedItemsWithSkus: FreemixItem[];
}

/** The promotion to show for the selected variant. `isStart` is false if it hasn't started yet. */
export interface CurrentPromotion extends SkuPromotion {
  isStart: boolean;
  currentSkuInfo?: SkuWithPromotion;
}
