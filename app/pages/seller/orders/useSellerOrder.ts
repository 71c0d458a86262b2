import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { selectSellerOrder } from 'app/models/seller/orders';

/** An order of the user's shop. The store holds one at a time, so the order is reloaded when the user comes back to it. */
export const useSellerOrder = (orderId: Id) =>
  useStoreRequest(
    { type: 'seller/getSellerOrderDetail', payload: { orderId } },
    (state) => selectSellerOrder(state, orderId),
    { refetchOn: 'focus' },
  );
