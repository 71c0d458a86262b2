import { onActive } from 'app/core/device/onActive';
import { eventBus } from 'app/core/eventBus';
import type { Id } from 'app/core/id';
import { useSteady } from 'app/core/useSteady';
import { useEffect } from 'react';

/** After so long any order may have changed: what wasn't paid has been closed. */
const OLD_MS = 3_600_000;

/**
 * Runs when an order has changed that nobody changes on a screen any more, and without its id when there is a new one or
 * the app was away for long.
 */
export function useOrderNews(onChange: (orderId: Id | undefined) => unknown) {
  const { follow } = useSteady({ follow: onChange });
  useEffect(
    () => eventBus.register('ORDER_CHANGED', { callback: (id) => void follow(id), once: false }),
    [follow],
  );
  useEffect(() => {
    let followedAt = Date.now();
    return onActive(() => {
      if (Date.now() - followedAt < OLD_MS) return;
      followedAt = Date.now();
      void follow(undefined);
    });
  }, [follow]);
}
