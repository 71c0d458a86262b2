import { channel } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { CartChange, CartCoupons, CartShop, OfflineCart } from 'app/domain/cart';
import type { GiftItems } from 'app/domain/gift';
import type { Promotion } from 'app/domain/promotion';

const toRequestFormat = ({ channel: cartChannel, cartItems }: OfflineCart, addressId: Id) => ({
  channel: cartChannel,
  addressId,
  cartItems: JSON.stringify(cartItems),
});

export const getUserCart = (addressId: Id) =>
  httpClient.get<CartShop[]>(url`/api/quorvel/user/cart`).query({ addressId, channel }).list();

/** Loads the current data and prices for the cart of a guest. */
export const getUserCartOffline = (cart: OfflineCart, addressId: Id) =>
  httpClient
    .post<CartShop[]>(url`/api/quorvel/offline/cart`)
    .type('form')
    .send(toRequestFormat(cart, addressId))
    .list();

/** Adds the cart of a guest to the account's cart. Resolves to whether the server accepted it. */
export const syncOfflineCart = (cart: OfflineCart, addressId: Id) =>
  httpClient
    .post(url`/api/quorvel/offline/cart/change`)
    .type('form')
    .send(toRequestFormat(cart, addressId))
    .succeeded();

export const getCartGifts = (query: { itemId: Id; promotionId: Id; addressId: Id }) =>
  httpClient.get<GiftItems>(url`/api/quorvel/gift-promotion/gift-items`).query(query).body();

export const getCartCount = () => httpClient.get<number>(url`/api/quorvel/carts/count`).number();

export const getCartCoupon = () =>
  httpClient.get<CartCoupons>(url`/api/quorvel/coupon/for-cart`).query({ channel }).body();

/** Adds pieces of a variant, or removes them if `quantity` is negative. */
export const addCart = async ({ valueAddRelations, ...change }: CartChange & { addressId: Id }) =>
  httpClient
    .post(url`/api/quorvel/carts`)
    .type('form')
    .send({ ...change, valueAddRelations: valueAddRelations && JSON.stringify(valueAddRelations) });

/** Coupons that the user got for adding an item. The server sends either the promotion itself, or an object with it. */
export async function addCartSendCoupons(query: { skuId: Id }): Promise<Promotion[]> {
  const rows = await httpClient
    .get<(Promotion | { promotion: Promotion })[]>(url`/api/quorvel/coupon/sendment/find-cart-coupons`)
    .query(query)
    .list();
  return rows.map((row) => ('promotion' in row ? row.promotion : row));
}

/** Removes cart lines. `skuIds` are joined by commas. */
export const deleteCart = async (skuIds: string) =>
  httpClient.post(url`/api/carts/batchDelete`).type('form').send({ skuIds });

/** Removes a value-added service from a cart line. */
export const deleteRelation = async (skuId: Id, valueAddSkuId: Id) =>
  httpClient.put(url`/api/quorvel/value-add-remove`).type('form').send({ skuId, valueAddSkuId });
