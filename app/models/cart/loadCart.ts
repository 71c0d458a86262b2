import { formatPrice } from 'app/core/format/money';
import { isOutcomeUnknown } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { sameAccount } from 'app/core/store/account';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import type { CartLine, CartShop } from 'app/records/cart';
import * as service from 'app/services/cart';
import type { CartState } from '../cart';
import { readOfflineCart, removeFromOfflineCart } from '../offlineCart';
import { defaultRegionId } from '../shop';
import { forKnownLines } from './forKnownLines';
import { noteArrived, type Pieces } from './mergeGuestCart';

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

export const linesOf = (cartList: CartShop[]) =>
  cartList
    .flatMap(({ cartItems = [] }) => cartItems)
    .filter(({ cartItem }) => cartItem)
    .map(withSku);
const DELETED = -3;
const isOnSale = ({ sku }: CartLine) => sku.status === 1;

function priceDrops(lines: CartLine[]): CartState['idDepreciateMap'] {
  const drops = lines.map(({ sku, cartItem }) => [sku.id, (cartItem.snapshotPrice ?? 0) - (sku.price ?? 0)]);
  return Object.fromEntries(
    drops.filter(([, drop]) => drop > 0).map(([id, drop]) => [id, formatPrice(drop)]),
  );
}

/** The cart of whoever is logged in, as the mall has it now. */
export const fetchCart = (regionId: Id) => service.getUserCart(regionId || defaultRegionId);

export const piecesIn = (cartList: CartShop[]): Pieces =>
  Object.fromEntries(linesOf(cartList).map(({ cartItem }) => [cartItem.skuId, cartItem.quantity]));

/** The priced cart of the account, into which a guest's cart goes first, or that of a guest who has one. */
export function* loadCart() {
  const isLogin = yield* putAndWait({ type: 'user/checkLogin' });
  const { shop, user } = yield* select((state) => state);
  if (isLogin) {
    let lost: unknown;
    try {
      yield* putAndWait({ type: 'cart/syncOfflineCart' });
    } catch (failure) {
      if (isOutcomeUnknown(failure)) lost = failure;
      // The device keeps what was chosen, and the account's own cart is shown all the same: it may have arrived there.
      yield* put({ type: 'cart/getCartCount' });
    }
    const cartList = yield* call(fetchCart, shop.regionId);
    // Otherwise it may be the next one's.
    yield* sameAccount();
    yield* call(noteArrived, user.userId, piecesIn(cartList));
    // Whoever has just chosen something would take an empty cart for the loss of it.
    if (lost && linesOf(cartList).length === 0) throw lost;
    return cartList;
  }
  const offlineCart = yield* call(readOfflineCart);
  if (!offlineCart?.cartItems.length) return undefined;
  yield* put({ type: 'cart/success', payload: { cartCoupon: {} } });
  const answers = yield* call(
    forKnownLines<CartShop[]>,
    offlineCart,
    (cart) => service.getUserCartOffline(cart, shop.regionId),
    ({ skuId }) => removeFromOfflineCart([skuId]),
  );
  // What the mall no longer knows counts no more.
  if (answers.length !== 1) yield* put({ type: 'cart/getCartCount' });
  return answers.flat();
}

/** What the screen shows of an answer. */
export function sorted(cartList: CartShop[]) {
  const lines = linesOf(cartList);
  const validItemsGroup = lines.filter(isOnSale);
  return {
    cartList: lines.length > 0 ? cartList : [],
    validItemsGroup,
    invalidItemsGroup: lines.filter((line) => !isOnSale(line)),
    idDepreciateMap: priceDrops(validItemsGroup),
  };
}
