import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect } from 'react';

/**
 * Calls `onChange` if the server confirms a change to an order only after the user has left the screen where they made
 * it. The ID is undefined for a new order.
 */
export function useOnOrderUpdate(onChange: (orderId: Id | undefined) => unknown) {
  const { notify } = useStableCallbacks({ notify: onChange });
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void notify(id), once: false }),
    [notify],
  );
}
