import type { Id } from 'app/core/id';
import { useAsked } from 'app/core/store/hooks';

/** Loads an order for the screen that opens; `Answered` draws it. */
export const useOrder = (orderId: Id) => useAsked({ type: 'order/getOrderDetail', param: { orderId } });
