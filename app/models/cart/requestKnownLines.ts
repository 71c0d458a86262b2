import { RequestError } from 'app/core/http/httpClient';
import type { GuestCartLine, OfflineCart } from 'app/domain/cart';

/** The mall says so itself: a gateway that has lost its way knows no goods at all. */
const isUnknownItem = (failure: unknown) =>
  failure instanceof RequestError && failure.status === 404 && !!failure.response?.body?.message;

/**
 * Asks for a guest's cart as a whole. A line that the mall no longer knows would keep the others out: then each half is
 * asked for by itself, and that line is left out.
 */
export async function requestKnownLines<Answer>(
  cart: OfflineCart,
  request: (cart: OfflineCart) => Promise<Answer>,
  onUnknownLine: (line: GuestCartLine) => unknown = () => {},
): Promise<Answer[]> {
  const { cartItems } = cart;
  try {
    return [await request(cart)];
  } catch (failure) {
    if (!isUnknownItem(failure)) throw failure;
  }
  if (cartItems.length === 1) {
    await onUnknownLine(cartItems[0]);
    return [];
  }
  const middle = Math.ceil(cartItems.length / 2);
  const requestHalf = (from: number, to?: number) =>
    requestKnownLines({ ...cart, cartItems: cartItems.slice(from, to) }, request, onUnknownLine);
  return [...(await requestHalf(0, middle)), ...(await requestHalf(middle))];
}
