import type { Id } from 'app/core/id';
import type { CartState } from 'app/models/cart';
import type { CartChange } from 'app/records/cart';
import { getCartCount } from 'app/services/cart';
import { fetchCart, piecesIn } from './loadCart';

/**
 * Whether the account's cart has taken a change that nobody answered. Its count may be that of lines or of pieces: of a
 * line that was there before, only its own quantity tells then. Rejects when that isn't known.
 */
export async function hasTaken({ skuId, quantity }: CartChange, before: CartState, regionId: Id) {
  const pieces = piecesIn(await fetchCart(regionId));
  const has = pieces[skuId] ?? 0;
  const had = before.isOld ? undefined : piecesIn(before.cartList)[skuId];
  if (had !== undefined) {
    if (has === had) return false;
    if (has === had + quantity) return true;
  } else {
    if (has < quantity) return false;
    const count = await getCartCount();
    if (count === before.cartCount + quantity || count === before.cartCount + 1) return true;
    const countsPieces = count !== Object.keys(pieces).length;
    if (count === before.cartCount && (countsPieces || has === quantity)) return false;
  }
  throw new Error('Nobody knows how many there were');
}
