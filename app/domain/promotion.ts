import type { Fen } from 'app/core/format/money';
import type { ClaimableCoupon } from './coupon';
import type { CatalogItem, ItemCommissionInfo, Sku, SkuAttributeGroup } from './item';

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
    /** Of a presale: JSON of when its final payment is due. */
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
    /** 1: a coupon may be given away. */
    canGiveAway?: boolean | number | string;
    /** What a code of the maker's own gives, in words. */
    discountLevel?: string;
    /** "1": friends may use the same code. */
    isCommon?: string;
    /** "true": only for some regions. */
    areaLimited?: string;
  };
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

/** An item with those of its variants that belong to a combination. */
export interface FreemixItem {
  item: CatalogItem;
  /** Its price in the combination stands on the variant, or beside it. */
  skus: (Sku | { sku: Sku; freeMixInfo?: Sku['freeMixInfo'] })[];
  groupedSkuAttrs?: SkuAttributeGroup[];
  /** The most that one of its variants is cheaper by. */
  maxDiscount?: Fen;
}

export interface FreemixPromotion {
  promotion: Promotion;
  mainItemWithSkus: FreemixItem;
  mixedItemsWithSkus: FreemixItem[];
}

/** The promotion in force for the chosen variant, or one that warms up. */
export interface CurrentPromotion extends SkuPromotion {
  isStart: boolean;
  currentSkuInfo?: SkuWithPromotion;
}
