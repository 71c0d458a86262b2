import { RequestError } from 'app/core/http/httpClient';
import type { GuestCartLine, OfflineCart } from 'app/domain/cart';

/**
 * Whether the server doesn't know an item. A 404 without a message comes from a gateway and says nothing about items.
 */
const isUnknownItem = (failure: unknown) =>
  failure instanceof RequestError && failure.status === 404 && !!failure.response?.body?.message;

/**
 * Sends a guest cart to the server, which rejects the whole cart if one of the items no longer exists. In that case,
 * sends each half separately, until only the unknown lines are left out. Returns one response per accepted request.
 */
export async function requestWithoutUnknownLines<Result>(
  cart: OfflineCart,
  request: (cart: OfflineCart) => Promise<Result>,
  onUnknownLine: (line: GuestCartLine) => unknown = () => {},
): Promise<Result[]> {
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
    requestWithoutUnknownLines({ ...cart, cartItems: cartItems.slice(from, to) }, request, onUnknownLine);
  return [...(await requestHalf(0, middle)), ...(await requestHalf(middle))];
}
