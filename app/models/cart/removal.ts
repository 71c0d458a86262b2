import type { Id } from 'app/core/id';
import type { CartLine, CartShop } from 'app/domain/cart';
import { fetchCart, getCartLines } from './loadCart';

/**
 * Applies a removal to a cart line. Returns undefined if the line is removed, or the same object if it doesn't change.
 */
export type ApplyRemoval = (line: CartLine) => CartLine | undefined;

/**
 * Removes something from the account's cart. If the request fails, checks whether the cart still contains it, and
 * rejects only then.
 */
export async function removeFromAccountCart(
  remove: () => Promise<unknown>,
  applyRemoval: ApplyRemoval,
  regionId: Id,
) {
  try {
    await remove();
  } catch (failure) {
    const cartList = await fetchCart(regionId).catch(() => undefined);
    if (!cartList || getCartLines(cartList).some((line) => applyRemoval(line) !== line)) throw failure;
  }
}

const removeLines = (lines: CartLine[] = [], applyRemoval: ApplyRemoval) =>
  lines.flatMap((line) => applyRemoval(line) ?? []);

/** Applies a removal to the cart in the state, until it is reloaded from the server. */
export const removeFromCartList = (cartList: CartShop[], applyRemoval: ApplyRemoval): CartShop[] =>
  cartList.map((shop) => ({
    ...shop,
    cartItems: removeLines(shop.cartItems, applyRemoval),
    promotionGroups: shop.promotionGroups?.map((group) => ({
      ...group,
      cartItems: removeLines(group.cartItems, applyRemoval),
    })),
  }));
