import { formatPrice } from 'app/core/format/money';
import { isOutcomeUnknown } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { cancelIfAccountChanged } from 'app/core/store/account';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { CartLine, CartShop } from 'app/domain/cart';
import * as service from 'app/services/cart';
import type { CartState } from '../cart';
import { readOfflineCart, removeFromOfflineCart } from '../offlineCart';
import { defaultRegionId } from '../shop';
import { type Quantities, removeArrivedClaims } from './mergeGuestCart';
import { requestKnownLines } from './requestKnownLines';

/**
 * Stands in for a variant that no longer exists, so that the line is shown as deleted and can be removed. The cart's badge
 * counts it too.
 */
const withSku = (line: CartLine): CartLine =>
  line.sku
    ? line
    : {
        ...line,
        itemName: line.itemName ?? '该商品已不存在',
        sku: { id: line.cartItem.skuId, itemId: 0, name: '', status: DELETED, price: 0, stockQuantity: 0 },
      };

export const getCartLines = (cartList: CartShop[]) =>
  cartList
    .flatMap(({ cartItems = [] }) => cartItems)
    .filter(({ cartItem }) => cartItem)
    .map(withSku);
const DELETED = -3;
const isOnSale = ({ sku }: CartLine) => sku.status === 1;

function getPriceDrops(lines: CartLine[]): CartState['idDepreciateMap'] {
  const drops = lines.map(({ sku, cartItem }) => [sku.id, (cartItem.snapshotPrice ?? 0) - (sku.price ?? 0)]);
  return Object.fromEntries(
    drops.filter(([, drop]) => drop > 0).map(([id, drop]) => [id, formatPrice(drop)]),
  );
}

/** The cart of whoever is logged in, as the mall has it now. */
export const fetchCart = (regionId: Id) => service.getUserCart(regionId || defaultRegionId);

export const getQuantities = (cartList: CartShop[]): Quantities =>
  Object.fromEntries(getCartLines(cartList).map(({ cartItem }) => [cartItem.skuId, cartItem.quantity]));

/** The priced cart of the account, into which a guest's cart goes first, or that of a guest who has one. */
export function* loadCart() {
  const isLogin = yield* putAndWait({ type: 'user/checkLogin' });
  const { shop, user } = yield* select((state) => state);
  if (isLogin) {
    let unknownOutcomeError: unknown;
    try {
      yield* putAndWait({ type: 'cart/syncOfflineCart' });
    } catch (failure) {
      if (isOutcomeUnknown(failure)) unknownOutcomeError = failure;
      // The device keeps what was chosen, and the account's own cart is shown all the same: it may have arrived there.
      yield* put({ type: 'cart/getCartCount' });
    }
    const cartList = yield* call(fetchCart, shop.regionId);
    // Otherwise it may be the next one's.
    yield* cancelIfAccountChanged();
    yield* call(removeArrivedClaims, user.userId, getQuantities(cartList));
    // Whoever has just chosen something would take an empty cart for the loss of it.
    if (unknownOutcomeError && getCartLines(cartList).length === 0) throw unknownOutcomeError;
    return cartList;
  }
  const offlineCart = yield* call(readOfflineCart);
  if (!offlineCart?.cartItems.length) return undefined;
  yield* put({ type: 'cart/success', payload: { cartCoupon: {} } });
  const responses = yield* call(
    requestKnownLines<CartShop[]>,
    offlineCart,
    (cart) => service.getUserCartOffline(cart, shop.regionId),
    ({ skuId }) => removeFromOfflineCart([skuId]),
  );
  // What the mall no longer knows counts no more.
  if (responses.length !== 1) yield* put({ type: 'cart/getCartCount' });
  return responses.flat();
}

/** What the screen shows of an answer. */
export function toCartState(cartList: CartShop[]) {
  const lines = getCartLines(cartList);
  const validItemsGroup = lines.filter(isOnSale);
  return {
    cartList: lines.length > 0 ? cartList : [],
    validItemsGroup,
    invalidItemsGroup: lines.filter((line) => !isOnSale(line)),
    idDepreciateMap: getPriceDrops(validItemsGroup),
  };
}
