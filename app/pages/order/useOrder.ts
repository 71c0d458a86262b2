import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';

/** Loads an order for the screen that opens; `Answered` draws it. */
export function useOrder(orderId: Id) {
  const dispatch = useDispatch();
  const ask = useCallback(
    () => dispatch({ type: 'order/getOrderDetail', param: { orderId } }),
    [dispatch, orderId],
  );
  return useAnswer(ask);
}
