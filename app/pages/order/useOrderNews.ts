import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useEffect, useRef } from 'react';

/** Runs when an order has changed that nobody changes on a screen any more, and without its id when there is a new one. */
export function useOrderNews(onChange: (orderId: Id | undefined) => unknown) {
  const newest = useRef(onChange);
  newest.current = onChange;
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void newest.current(id), once: false }),
    [],
  );
}
