import type { Id } from 'app/core/id';
import type { CartChange } from 'app/domain/cart';
import type { CartState } from 'app/models/cart';
import { getCartCount } from 'app/services/cart';
import { fetchCart, getQuantities } from './loadCart';

/**
 * Whether the account's cart has taken a change that nobody answered. Its count may be that of lines or of pieces: of a
 * line that was there before, only its own quantity tells then. Rejects when that isn't known.
 */
export async function wasAddedToCart({ skuId, quantity }: CartChange, before: CartState, regionId: Id) {
  const quantities = getQuantities(await fetchCart(regionId));
  const quantityNow = quantities[skuId] ?? 0;
  const quantityBefore = before.isStale ? undefined : getQuantities(before.cartList)[skuId];
  if (quantityBefore !== undefined) {
    if (quantityNow === quantityBefore) return false;
    if (quantityNow === quantityBefore + quantity) return true;
  } else {
    if (quantityNow < quantity) return false;
    const count = await getCartCount();
    if (count === before.cartCount + quantity || count === before.cartCount + 1) return true;
    const countsPieces = count !== Object.keys(quantities).length;
    if (count === before.cartCount && (countsPieces || quantityNow === quantity)) return false;
  }
  throw new Error('Nobody knows how many there were');
}
