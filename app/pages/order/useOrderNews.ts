import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useSteady } from 'app/core/useSteady';
import { useEffect } from 'react';

/** Runs when an order has changed that nobody changes on a screen any more, and without its id when there is a new one. */
export function useOrderNews(onChange: (orderId: Id | undefined) => unknown) {
  const { follow } = useSteady({ follow: onChange });
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void follow(id), once: false }),
    [follow],
  );
}
