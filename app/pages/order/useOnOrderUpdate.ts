import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect } from 'react';

/**
 * Calls `onChange` if an order has changed after the user left the screen that changed it. The ID is undefined for a
 * new order.
 */
export function useOnOrderUpdate(onChange: (orderId: Id | undefined) => unknown) {
  const { follow: notify } = useStableCallbacks({ follow: onChange });
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void notify(id), once: false }),
    [notify],
  );
}
