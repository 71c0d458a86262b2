import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from './coupon';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/**
 * A value-added service, such as an extended warranty, for a cart line. It is only offered, not selected, if
 * `valueAddQuantity` is 0.
 */
export interface ValueAddRelation {
  valueAddSkuId: number;
  valueAddQuantity: number;
  valueAddSkuName: string;
  valueAddSkuPrice: Fen;
  valueAddMainImage: string;
  valueAddTopCategoryName?: string;
  skuCode?: string;
}

export type SelectedService = Pick<ValueAddRelation, 'valueAddSkuId' | 'valueAddQuantity'>;

export interface CartLine {
  /** `snapshotPrice` is the price when the line was added, in fen. */
  cartItem: { skuId: number; quantity: number; snapshotPrice?: Fen };
  sku: Sku;
  itemName: string;
  itemImage: string;
  skuPromotions?: Promotion[];
  shopPromotions?: Promotion[];
  /** ID of the gift promotion that applies to the line. */
  giftPromotion?: number | null;
  valueAddRelations?: ValueAddRelation[];
}

export interface CartShop {
  cartItems?: CartLine[];
  /** The lines, grouped by the promotion that applies to them. */
  promotionGroups?: { promotion?: Promotion; cartItems?: CartLine[] }[];
}

/** A change to a cart line. */
export interface CartChange {
  skuId: Id;
  /** Number of pieces to add, or to remove if negative. It isn't the new total. */
  quantity: number;
  snapshotPrice?: Fen;
  stockQuantity?: number;
  purchaseLimitQuantity?: number;
  valueAddRelations?: SelectedService[];
}

export type GuestCartLine = CartChange & { shopId: 1 };

/** The cart of a guest, stored on the device. */
export interface OfflineCart {
  cartItems: GuestCartLine[];
  channel: number;
  /**
   * Lines that guests had in the cart when they logged in, by user ID. They belong to that account and are removed here
   * once the server has them in the account's cart.
   */
  claims?: Record<string, ClaimedLine[]>;
}

/**
 * A line of the guest cart that is being uploaded to an account. `held` is the quantity that the account's cart had
 * before the upload: if it has more now, the upload succeeded, even if its response was lost. Undefined until the
 * upload starts.
 */
export type ClaimedLine = GuestCartLine & { held?: number };

export interface CartCoupons {
  itemCoupons?: ClaimableCoupon[];
  shopCoupons?: ClaimableCoupon[];
}
