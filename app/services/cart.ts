import { channel } from 'app/core/edition';
import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon, Promotion, Sku } from './catalogRecords';
import type { GiftItems } from './giftRecords';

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

/** The cart of a guest, kept on the device. */
export interface OfflineCart {
  cartItems: (CartChange & { shopId: 1 })[];
  channel: number;
}

export interface CartCoupons {
  itemCoupons?: ClaimableCoupon[];
  shopCoupons?: ClaimableCoupon[];
}

const wireForm = ({ channel: cartChannel, cartItems }: OfflineCart, addressId: Id) => ({
  channel: cartChannel,
  addressId,
  cartItems: JSON.stringify(cartItems),
});

export const getUserCart = (addressId: Id) =>
  httpClient.get<CartShop[]>(url`/api/quorvel/user/cart`).query({ addressId, channel }).list();

/** A guest's cart, priced by the server. */
export const getUserCartOffline = (cart: OfflineCart, addressId: Id) =>
  httpClient
    .post<CartShop[]>(url`/api/quorvel/offline/cart`)
    .type('form')
    .send(wireForm(cart, addressId))
    .list();

/** Merges a guest's cart into the account's; answers whether it was taken. */
export const syncOfflineCart = async (cart: OfflineCart, addressId: Id) =>
  Boolean(
    (
      await httpClient
        .post(url`/api/quorvel/offline/cart/change`)
        .type('form')
        .send(wireForm(cart, addressId))
    ).body,
  );

export const getCartGifts = (query: { itemId: Id; promotionId: Id; addressId: Id }) =>
  httpClient.get<GiftItems>(url`/api/quorvel/gift-promotion/gift-items`).query(query).body();

export const getCartCount = () => httpClient.get<number>(url`/api/quorvel/carts/count`).number();

export const getCartCoupon = () =>
  httpClient.get<CartCoupons>(url`/api/quorvel/coupon/for-cart`).query({ channel }).body();

export const addCart = async ({ valueAddRelations, ...change }: CartChange & { addressId: Id }) =>
  httpClient
    .post(url`/api/quorvel/carts`)
    .type('form')
    .send({ ...change, valueAddRelations: valueAddRelations && JSON.stringify(valueAddRelations) });

/** The coupons that the server gave for an addition. */
export const addCartSendCoupons = (query: { skuId: Id }) =>
  httpClient.get<Promotion[]>(url`/api/quorvel/coupon/sendment/find-cart-coupons`).query(query).list();

/** Removes the lines of these SKUs, whose ids are joined by commas. */
export const deleteCart = async (skuIds: string) =>
  httpClient.post(url`/api/carts/batchDelete`).type('form').send({ skuIds });

export const deleteRelation = async (skuId: Id, valueAddSkuId: Id) =>
  httpClient.put(url`/api/quorvel/value-add-remove`).type('form').send({ skuId, valueAddSkuId });
