import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ReceiverInfo } from './address';
import type { ChosenService, ValueAddRelation } from './cart';
import type { InvoiceTitle } from './invoice';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/** A line to buy, as it is handed to the order confirmation. */
export interface SkuIdAndQuantity {
  skuId: Id;
  quantity: number;
  /** Empty for none; without it the best one is taken. */
  promotionId?: Id | null;
  valueAddRelations?: ChosenService[] | null;
  shopPromotionId?: Id;
}

/** The promotion that was chosen; an empty text is none. */
export type PromotionChoice = number | '' | null;

/** One line of the order confirmation. Amounts are for all its pieces. */
export interface RichSku {
  sku: Sku;
  /** Goods of source 1 or none can be delivered and installed in one go. */
  item: { id: number; mainImage: string; source?: number };
  quantity: number;
  /** After the line's own promotion. */
  fee: Fen;
  originFee: Fen;
  discount: Fen;
  depositFee?: Fen;
  promotionId: PromotionChoice;
  skuPromotions: Promotion[];
  valueAddRelations?: ValueAddRelation[] | null;
  /** A gift can be chosen. */
  giftPromotionId?: number;
  /** Of one piece, once the line's promotion was changed. Set by the app. */
  skuPromotionPrice?: Fen;
}

export interface RichSkusByShop {
  shop: { id: number; name: string };
  promotionId: PromotionChoice;
  /** Goes back with the order as it came. */
  shipmentPromotionId?: number | null;
  shopPromotions: Promotion[];
  richSkus: RichSku[];
  depositFee?: Fen;
  /** 2: a partner shop issues the invoice itself. */
  sign?: number;
  /** These are the buyer's: set by the app. */
  buyerNote?: string;
  invoice?: InvoiceTitle;
  /** The title was chosen by hand, and no new default takes its place. */
  isInvoiceChosen?: boolean;
}

/** What somebody is about to order, with its prices and all that can be chosen. */
export interface PreOrderPreview {
  richSkusByShops: RichSkusByShop[];
  receiverInfo: Partial<ReceiverInfo>;
  fee: Fen;
  originFee: Fen;
  discount: Fen;
  /** The goods alone, before all promotions. */
  feeWithoutPromotions: Fen;
  totalDiscount: Fen;
  /** The platform's promotion. */
  promotionId: PromotionChoice;
  promotions: Promotion[];
  /** Coupons that a pledge has bought; one of them takes the place of the platform's promotion. */
  superGlobalCoupons?: Promotion[];
  defaultSuperGlobalCouponId?: number | null;
  /** Names the combination that the lines were bought in. */
  shopPromotions?: Promotion[];
  sign: number;
  payType: number;
  totalNumber?: number;
}

/** The points that can pay for an order. */
export interface BuyerScore {
  score: number;
  maxScore: number;
  /** Points for one yuan. */
  scoreWorth: number;
  /** Points usable for one piece, by SKU code. */
  itemsMaxScore: { itemCode: string; itemMaxScore: number }[];
}

/** The points of the buyer and how many of them this order uses. */
export interface ScoreInfo extends BuyerScore {
  usePoint: number;
  /** What they are worth, in yuan. */
  integral: number;
}

export interface InstallService {
  itemId: number;
  isInstall: boolean;
  isDefaultInstall: boolean;
}

/** How the goods of an item come: by the carrier, or together with who installs them. */
export const Delivery = { plain: 1, withInstallation: 2 } as const;
export type InstallKey = (typeof Delivery)[keyof typeof Delivery];

export interface InstallChoice extends InstallService {
  installKey?: InstallKey;
}

export interface SubmittedExtra {
  isInstall: 'true' | 'false';
  /** Points usable for one piece. */
  maxPoint: number;
  giftSkuId?: Id;
  /** Who hears that the final payment of a presale is due. */
  preSaleNotifyMobile?: string;
}

/** A line to order, or a service of the line that follows it. */
export interface SubmittedSku {
  skuId: number;
  fee: Fen;
  sku: Partial<Sku>;
  quantity: number;
  promotionId?: PromotionChoice;
  valueAddRelations?: ChosenService[] | null;
  giftPromotionId?: number;
  extra: SubmittedExtra;
}

/** The same in every shop of an order that points help to pay. */
export interface SubmittedPoints {
  /** Points for one fen. */
  exchangeRate: number;
  userAllPoint: number;
  maxPoint: number;
  usePoint: number;
  /** What they are worth, in fen. */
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
  /** What the points are worth, in yuan. */
  integral: number;
  quorvelSubmittedSkusByShops: ShopSubmission[];
}

/** Asks for a shop's promotions, or with one of them chosen for the price. */
export interface ShopPromotionRequest {
  channel: number;
  payType: 1;
  promotionId: PromotionChoice;
  receiverInfoId: Id | null;
  shopId: number;
  skuOrderInfos: SubmittedSku[];
  quorvelSkuOrderInfos: SubmittedSku[];
}

/** Asks for the platform's promotions, or with one of them chosen for the price. */
export interface PlatformPromotionRequest {
  channel: number;
  payType: 1;
  promotionId?: PromotionChoice;
  receiverInfoId: Id | null;
  /** The partner shop that the app shows. */
  shopId?: Id;
  quorvelSubmittedSkusByShops: ShopSubmission[];
}

/** What something costs with a promotion and without it, services left out. */
export interface PromotionPrice {
  fee: Fen;
  originFee: Fen;
}

export interface FinalPayment {
  promotionId: PromotionChoice;
  quorvelSubmittedSkusByShops: { id: Id; quorvelSubmittedSkus: { id: Id }[] }[];
}
