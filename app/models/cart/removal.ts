import type { Id } from 'app/core/id';
import type { CartLine, CartShop } from 'app/domain/cart';
import { fetchCart, getCartLines } from './loadCart';

/** Answers what a removal leaves of a line: the very same line when it isn't concerned. */
export type ApplyRemoval = (line: CartLine) => CartLine | undefined;

/** Removes something from an account's cart. Whatever the answer: what isn't there any more has been removed. */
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

/** The cart as a removal leaves it, for as long as the mall hasn't told. */
export const removeFromCartList = (cartList: CartShop[], applyRemoval: ApplyRemoval): CartShop[] =>
  cartList.map((shop) => ({
    ...shop,
    cartItems: removeLines(shop.cartItems, applyRemoval),
    promotionGroups: shop.promotionGroups?.map((group) => ({
      ...group,
      cartItems: removeLines(group.cartItems, applyRemoval),
    })),
  }));
