import type { Id } from 'app/core/id';
import type { CartChange } from 'app/domain/cart';
import type { CartState } from 'app/models/cart';
import { getCartCount } from 'app/services/cart';
import { fetchCart, getQuantities } from './loadCart';

/**
 * Finds out whether an item was added to the account's cart although the response was lost. Compares the line's
 * quantity with the previous one. If that isn't known, compares the cart count, which is the number of lines or of
 * pieces, depending on the server. Rejects if the outcome stays unknown.
 */
export async function wasAddedToCart({ skuId, quantity }: CartChange, cartBefore: CartState, regionId: Id) {
  const quantities = getQuantities(await fetchCart(regionId));
  const quantityNow = quantities[skuId] ?? 0;
  const quantityBefore = cartBefore.isStale ? undefined : getQuantities(cartBefore.cartList)[skuId];
  if (quantityBefore !== undefined) {
    if (quantityNow === quantityBefore) return false;
    if (quantityNow === quantityBefore + quantity) return true;
  } else {
    if (quantityNow < quantity) return false;
    const count = await getCartCount();
    if (count === cartBefore.cartCount + quantity || count === cartBefore.cartCount + 1) return true;
    const countsPieces = count !== Object.keys(quantities).length;
    if (count === cartBefore.cartCount && (countsPieces || quantityNow === quantity)) return false;
  }
  throw new Error("The cart's previous contents are unknown");
}
