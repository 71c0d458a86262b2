import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';

/** Loads an order for the screen that opens; `AsyncContent` draws it. */
export const useLoadOrder = (orderId: Id) =>
  useActionRequest({ type: 'order/getOrderDetail', param: { orderId } }, { refetchOn: 'stale' });
