import type { InvoiceTitle } from 'app/domain/invoice';
import type { Address } from '../accounts/addresses';

/**
 * An order at one shop, with the prices that applied when it was placed. Amounts are in fen, times in milliseconds of
 * the server's clock.
 */
export interface Order {
  id: number;
  /** Identifies the checkout. All orders that were placed together have the same one. */
  checkoutId: number;
  shopId: number;
  buyerId: number;
  /** The platform on which it was placed, such as 4 for the Android app. */
  channel: number;
  placedAt: number;
  /** The user whose share link brought the buyer. */
  refererId?: number;
  /** Whether the buyer came from the brand's own website. */
  isFromBrandPage?: boolean;
  /** Whether it was placed in a partner shop. */
  isInPartnerShop?: boolean;
  /** Only for orders from other platforms that we deliver: their platform and number there. */
  externalOrder?: { platform: string; number: string };
  receiver: Address;
  invoice?: InvoiceTitle;
  note: string;
  shopPromotionId?: number;
  /** Applies to all orders that were placed together: the ID of a platform-wide promotion, or of a coupon from a pledge. */
  platformPromotionId?: number;
  presale?: Presale;
  lines: OrderLine[];
  /** When each step happened. Missing steps haven't happened. */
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
  /** The mobile number that gets a message when the final payment is due. */
  notifyMobile: string;
}

export interface OrderLine {
  id: number;
  skuId: number;
  quantity: number;
  /** The price of one piece, before all discounts. */
  price: number;
  promotionId?: number;
  /** Only for presales: the deposit for all pieces. */
  deposit?: number;
  /** Whether the item is installed when it is delivered. */
  isInstall?: boolean;
  /** Whether the seller delivers the line, instead of the brand's logistics. */
  isShippedByStore?: boolean;
  /** For gifts and services: the line that they belong to. */
  parentLineId?: number;
  cuts: PriceCuts;
}

/** The discounts of a line by their source, in fen for all pieces. */
export interface PriceCuts {
  item: number;
  shop: number;
  platform: number;
  points: number;
  /** A price change by the seller. Unlike the others, it is positive if the line becomes more expensive. */
  change: number;
}
