import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ReceiverInfo } from './address';
import type { SelectedService, ValueAddRelation } from './cart';
import type { InvoiceTitle } from './invoice';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/** A line to order, as passed to the checkout. */
export interface SkuIdAndQuantity {
  skuId: Id;
  quantity: number;
  /** An empty string means no promotion. If omitted, the server applies the best one. */
  promotionId?: Id | null;
  valueAddRelations?: SelectedService[] | null;
  shopPromotionId?: Id;
}

/** ID of the selected promotion. An empty string means that the user wants none. */
export type PromotionChoice = number | '' | null;

/** An order line in the checkout. Amounts are for all pieces. */
export interface RichSku {
  sku: Sku;
  /** Delivery with installation is available only if `source` is 1 or undefined. */
  item: { id: number; mainImage: string; source?: number };
  quantity: number;
  /** Price after the line's promotion. */
  fee: Fen;
  originFee: Fen;
  discount: Fen;
  depositFee?: Fen;
  promotionId: PromotionChoice;
  skuPromotions: Promotion[];
  valueAddRelations?: ValueAddRelation[] | null;
  /** If set, the user can choose a gift. */
  giftPromotionId?: number;
  /** Price of one piece after the user has changed the line's promotion. Set by the app. */
  skuPromotionPrice?: Fen;
}

export interface RichSkusByShop {
  shop: { id: number; name: string };
  promotionId: PromotionChoice;
  /** Not used by the app, but must be sent back with the order. */
  shipmentPromotionId?: number | null;
  shopPromotions: Promotion[];
  richSkus: RichSku[];
  depositFee?: Fen;
  /** 2: the partner shop issues the invoice itself. */
  sign?: number;
  /** The buyer's note to the shop. Set by the app. */
  buyerNote?: string;
  /** The selected invoice title. Set by the app. */
  invoice?: InvoiceTitle;
  /** Set by the app when the user selects an invoice title, so that a new default title doesn't replace it. */
  isInvoiceSelected?: boolean;
}

/** The order in the checkout, with prices and available promotions. */
export interface PreOrderPreview {
  /** The order lines, grouped by shop. */
  richSkusByShops: RichSkusByShop[];
  receiverInfo: Partial<ReceiverInfo>;
  fee: Fen;
  originFee: Fen;
  discount: Fen;
  /** Price of the goods before all promotions. */
  feeWithoutPromotions: Fen;
  totalDiscount: Fen;
  /** The selected platform-wide promotion. */
  promotionId: PromotionChoice;
  promotions: Promotion[];
  /** Coupons bought with a pledge (认筹). Such a coupon replaces the platform-wide promotion. */
  superGlobalCoupons?: Promotion[];
  defaultSuperGlobalCouponId?: number | null;
  /** Contains the bundle that the lines were bought in. */
  shopPromotions?: Promotion[];
  sign: number;
  payType: number;
  totalNumber?: number;
}

/** The buyer's points, and how many of them the order accepts. */
export interface BuyerScore {
  /** Points of the buyer. */
  score: number;
  /** The most points that the order accepts. */
  maxScore: number;
  /** Points per yuan. */
  scoreWorth: number;
  /** How many points can be used per piece, by SKU code. */
  itemsMaxScore: { itemCode: string; itemMaxScore: number }[];
}

/** The buyer's points, with the number used for this order. */
export interface ScoreInfo extends BuyerScore {
  usePoint: number;
  /** Value of the used points, in yuan. */
  integral: number;
}

export interface InstallService {
  itemId: number;
  /** Delivery with installation is available at the delivery address. */
  isInstall: boolean;
  /** Delivery with installation is preselected. */
  isDefaultInstall: boolean;
}

/** Delivery options of an item: plain delivery by a carrier, or delivery with installation. */
export const Delivery = { plain: 1, withInstallation: 2 } as const;
export type InstallKey = (typeof Delivery)[keyof typeof Delivery];

export interface InstallChoice extends InstallService {
  installKey?: InstallKey;
}

export interface SubmittedExtra {
  isInstall: 'true' | 'false';
  /** How many points can be used per piece. */
  maxPoint: number;
  giftSkuId?: Id;
  /** Mobile number to notify when the final payment of a presale is due. */
  preSaleNotifyMobile?: string;
}

/** An order line. Its value-added services are separate entries before it. */
export interface SubmittedSku {
  skuId: number;
  fee: Fen;
  sku: Partial<Sku>;
  quantity: number;
  promotionId?: PromotionChoice;
  valueAddRelations?: SelectedService[] | null;
  giftPromotionId?: number;
  extra: SubmittedExtra;
}

/** Used points. The same values are sent for every shop of the order. */
export interface SubmittedPoints {
  /** Points per fen. */
  exchangeRate: number;
  userAllPoint: number;
  maxPoint: number;
  usePoint: number;
  /** Value of the used points, in fen. */
  integral: number;
}

export interface ShopSubmission extends Partial<SubmittedPoints> {
  shopId: number;
  promotionId: PromotionChoice;
  shipmentPromotionId?: number | null;
  quorvelSubmittedSkus: SubmittedSku[];
  buyerNote?: string;
  invoiceId?: Id;
}

export interface OrderSubmission {
  channel: number;
  receiverInfoId: Id;
  payType: 1;
  promotionId: PromotionChoice;
  /** Value of the used points, in yuan. */
  integral: number;
  quorvelSubmittedSkusByShops: ShopSubmission[];
}

/** Request for the promotions of a shop, or for the price with one of them. */
export interface ShopPromotionRequest {
  channel: number;
  payType: 1;
  promotionId: PromotionChoice;
  receiverInfoId: Id | null;
  shopId: number;
  skuOrderInfos: SubmittedSku[];
  quorvelSkuOrderInfos: SubmittedSku[];
}

/** Request for the platform-wide promotions, or for the price with one of them. */
export interface PlatformPromotionRequest {
  channel: number;
  payType: 1;
  promotionId?: PromotionChoice;
  receiverInfoId: Id | null;
  /** The partner shop that the user is in. */
  shopId?: Id;
  quorvelSubmittedSkusByShops: ShopSubmission[];
}

/** Price with and without a promotion, excluding value-added services. */
export interface PromotionPrice {
  fee: Fen;
  originFee: Fen;
}

export interface FinalPayment {
  promotionId: PromotionChoice;
  quorvelSubmittedSkusByShops: { id: Id; quorvelSubmittedSkus: { id: Id }[] }[];
}
