import { RequestError } from 'app/core/http/httpClient';
import type { GuestLine, OfflineCart } from 'app/records/cart';

/** The mall says so itself: a gateway that has lost its way knows no goods at all. */
const isUnknown = (failure: unknown) =>
  failure instanceof RequestError && failure.status === 404 && !!failure.response?.body?.message;

/**
 * Asks for a guest's cart as a whole. A line that the mall no longer knows would keep the others out: then each half is
 * asked for by itself, and that line is left out.
 */
export async function forKnownLines<Answer>(
  cart: OfflineCart,
  ask: (cart: OfflineCart) => Promise<Answer>,
  leaveOut: (line: GuestLine) => unknown = () => {},
): Promise<Answer[]> {
  const { cartItems } = cart;
  try {
    return [await ask(cart)];
  } catch (failure) {
    if (!isUnknown(failure)) throw failure;
  }
  if (cartItems.length === 1) {
    await leaveOut(cartItems[0]);
    return [];
  }
  const middle = Math.ceil(cartItems.length / 2);
  const half = (from: number, to?: number) =>
    forKnownLines({ ...cart, cartItems: cartItems.slice(from, to) }, ask, leaveOut);
  return [...(await half(0, middle)), ...(await half(middle))];
}
