import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';

/** Loads an order when the screen opens. Render the result with `AsyncContent`. */
export const useLoadOrder = (orderId: Id) =>
  useActionRequest({ type: 'order/getOrderDetail', param: { orderId } }, { refetchOn: 'stale' });
