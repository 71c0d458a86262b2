import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from './coupon';
import type { Sku } from './item';
import type { Promotion } from './promotion';

/** A value-added service attached to a line; without a quantity it is offered and not chosen. */
export interface ValueAddRelation {
  valueAddSkuId: number;
  valueAddQuantity: number;
  valueAddSkuName: string;
  valueAddSkuPrice: Fen;
  valueAddMainImage: string;
  valueAddTopCategoryName?: string;
  skuCode?: string;
}

export type ChosenService = Pick<ValueAddRelation, 'valueAddSkuId' | 'valueAddQuantity'>;

export interface CartLine {
  cartItem: { skuId: number; quantity: number; snapshotPrice?: Fen };
  sku: Sku;
  itemName: string;
  itemImage: string;
  skuPromotions?: Promotion[];
  shopPromotions?: Promotion[];
  /** The id of the line's gift promotion. */
  giftPromotion?: number | null;
  valueAddRelations?: ValueAddRelation[];
}

export interface CartShop {
  cartItems?: CartLine[];
  /** The lines by the promotion that applies to them. */
  promotionGroups?: { promotion?: Promotion; cartItems?: CartLine[] }[];
}

/** A change to a line of the cart. */
export interface CartChange {
  skuId: Id;
  /** How many more, or fewer when negative; never the new total. */
  quantity: number;
  snapshotPrice?: Fen;
  stockQuantity?: number;
  purchaseLimitQuantity?: number;
  valueAddRelations?: ChosenService[];
}

export type GuestCartLine = CartChange & { shopId: 1 };

/** The cart of a guest, kept on the device. */
export interface OfflineCart {
  cartItems: GuestCartLine[];
  channel: number;
  /** By account, what guests had chosen when it logged in: its own from then on, until its cart in the mall has it. */
  claims?: Record<string, ClaimedLine[]>;
}

/** `held` is how many pieces the account's cart had before the line was sent there; it is missing until then. */
export type ClaimedLine = GuestCartLine & { held?: number };

export interface CartCoupons {
  itemCoupons?: ClaimableCoupon[];
  shopCoupons?: ClaimableCoupon[];
}
