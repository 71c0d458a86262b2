import type { InvoiceTitle } from 'app/domain/invoice';
import type { Address } from '../accounts/addresses';

/** What one shop sells to somebody in one purchase, as both sides agreed: amounts are fen, times the mall's. */
export interface Order {
  id: number;
  /** The orders that were placed together. */
  checkoutId: number;
  shopId: number;
  buyerId: number;
  /** The client it was placed with. */
  channel: number;
  placedAt: number;
  /** Whose share brought the buyer. */
  refererId?: number;
  /** The maker's own pages brought the buyer. */
  isFromBrandPage?: boolean;
  /** Placed in a partner shop. */
  isInPartnerShop?: boolean;
  /** Bought on another platform, and entered here for its delivery. */
  externalOrder?: { platform: string; number: string };
  receiver: Address;
  invoice?: InvoiceTitle;
  note: string;
  shopPromotionId?: number;
  /** Of the whole purchase; it may be a pledge's coupon. */
  platformPromotionId?: number;
  presale?: Presale;
  lines: OrderLine[];
  /** When what happened to the order as a whole. */
  timestamps: {
    picked?: number;
    cancelled?: number;
    closed?: number;
    extended?: number;
    confirmed?: number;
    deleted?: number;
  };
}

export interface Presale {
  promotionId: number;
  finalPaymentStartAt: number;
  finalPaymentEndAt: number;
  /** Who is told that the final payment is due. */
  notifyMobile: string;
}

export interface OrderLine {
  id: number;
  skuId: number;
  quantity: number;
  /** Of one piece, before all cuts. */
  price: number;
  promotionId?: number;
  /** For all pieces. */
  deposit?: number;
  /** Delivered and installed in one go. */
  isInstall?: boolean;
  /** The store delivers it. */
  isShippedByStore?: boolean;
  /** The line whose gift or service it is. */
  parentLineId?: number;
  cuts: PriceCuts;
}

/** What a line costs less, for all its pieces. */
export interface PriceCuts {
  item: number;
  shop: number;
  platform: number;
  points: number;
  /** The merchant's new price: what it adds is positive. */
  change: number;
}
