import { formatPrice } from 'app/core/format/money';
import { isOutcomeUnknown } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { cancelIfAccountChanged } from 'app/core/store/effectOrigin';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { CartLine, CartShop } from 'app/domain/cart';
import * as service from 'app/services/cart';
import type { CartState } from '../cart';
import { readOfflineCart, removeFromOfflineCart } from '../offlineCart';
import { defaultRegionId } from '../shop';
import { type Quantities, removeArrivedClaims } from './mergeGuestCart';
import { requestWithoutUnknownLines } from './requestWithoutUnknownLines';

/**
 * Adds a placeholder if a variant no longer exists. The line is then shown as deleted, and the user can remove it. The
 * server counts such lines for the cart badge, too.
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

/** Loads the account's cart. */
export const fetchCart = (regionId: Id) => service.getUserCart(regionId || defaultRegionId);

export const getQuantities = (cartList: CartShop[]): Quantities =>
  Object.fromEntries(getCartLines(cartList).map(({ cartItem }) => [cartItem.skuId, cartItem.quantity]));

/**
 * Loads the cart with current prices. For a logged-in user, this first merges the guest cart into the account's cart.
 * Returns undefined if a guest has no cart.
 */
export function* loadCart() {
  const isLogin = yield* putAndWait({ type: 'user/checkLogin' });
  const { shop, user } = yield* select((state) => state);
  if (isLogin) {
    let unknownOutcomeError: unknown;
    try {
      yield* putAndWait({ type: 'cart/syncOfflineCart' });
    } catch (failure) {
      if (isOutcomeUnknown(failure)) unknownOutcomeError = failure;
      // The guest cart stays on the device for the next try. Show the account's cart anyway; it may already contain the
      // lines.
      yield* put({ type: 'cart/getCartCount' });
    }
    const cartList = yield* call(fetchCart, shop.regionId);
    // Stop if the user has changed, because this could be someone else's cart.
    yield* cancelIfAccountChanged();
    yield* call(removeArrivedClaims, user.userId, getQuantities(cartList));
    // The user has just added items as a guest. An empty cart would look as if they were lost, so report the error
    // instead.
    if (unknownOutcomeError && getCartLines(cartList).length === 0) throw unknownOutcomeError;
    return cartList;
  }
  const offlineCart = yield* call(readOfflineCart);
  if (!offlineCart?.cartItems.length) return undefined;
  yield* put({ type: 'cart/success', payload: { cartCoupon: {} } });
  const responses = yield* call(
    requestWithoutUnknownLines<CartShop[]>,
    offlineCart,
    (cart) => service.getUserCartOffline(cart, shop.regionId),
    ({ skuId }) => removeFromOfflineCart([skuId]),
  );
  // Some items no longer exist and were removed, so the badge count has changed.
  if (responses.length !== 1) yield* put({ type: 'cart/getCartCount' });
  return responses.flat();
}

/** Converts the server's response to the state that the cart screen shows. */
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
