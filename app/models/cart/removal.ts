import type { Id } from 'app/core/id';
import type { CartLine, CartShop } from 'app/records/cart';
import { fetchCart, linesOf } from './loadCart';

/** Answers what a removal leaves of a line: the very same line when it isn't concerned. */
export type Left = (line: CartLine) => CartLine | undefined;

/** Removes something from an account's cart. Whatever the answer: what isn't there any more has been removed. */
export async function removeFromCart(remove: () => Promise<unknown>, left: Left, regionId: Id) {
  try {
    await remove();
  } catch (failure) {
    const cartList = await fetchCart(regionId).catch(() => undefined);
    if (!cartList || linesOf(cartList).some((line) => left(line) !== line)) throw failure;
  }
}

const leftOf = (lines: CartLine[] = [], left: Left) => lines.flatMap((line) => left(line) ?? []);

/** The cart as a removal leaves it, for as long as the mall hasn't told. */
export const withoutRemoved = (cartList: CartShop[], left: Left): CartShop[] =>
  cartList.map((shop) => ({
    ...shop,
    cartItems: leftOf(shop.cartItems, left),
    promotionGroups: shop.promotionGroups?.map((group) => ({
      ...group,
      cartItems: leftOf(group.cartItems, left),
    })),
  }));
