import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { selectSellerOrder } from 'app/models/seller/orders';

/**
 * Loads an order of the user's shop. The Redux store has room for only one order, so it is reloaded when the user
 * returns to the screen.
 */
export const useSellerOrder = (orderId: Id) =>
  useStoreRequest(
    { type: 'seller/getSellerOrderDetail', payload: { orderId } },
    (state) => selectSellerOrder(state, orderId),
    { refetchOn: 'focus' },
  );
