import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { useEffect } from 'react';

/** Runs when an order has changed that nobody changes on a screen any more, and without its id when there is a new one. */
export function useOnOrderUpdate(onChange: (orderId: Id | undefined) => unknown) {
  const { follow: notify } = useStableCallbacks({ follow: onChange });
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void notify(id), once: false }),
    [notify],
  );
}
