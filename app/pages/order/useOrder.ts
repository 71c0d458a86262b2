import type { Id } from 'app/core/id';
import { useLiveRequest } from 'app/core/store/useLiveRequest';

/** Loads an order for the screen that opens; `AsyncContent` draws it. */
export const useOrder = (orderId: Id) => useLiveRequest({ type: 'order/getOrderDetail', param: { orderId } });
