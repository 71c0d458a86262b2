import { webKeyboardDismiss } from 'app/core/device/keyboard';
import { reportFailure } from 'app/core/store/failures';
import { asTap } from 'app/core/tap';
import { wait } from 'app/core/wait';
import { useCallback, useEffect, useRef } from 'react';

type Handler<Args extends unknown[]> = ((...args: Args) => unknown) | undefined;

/**
 * Swallows further presses for a while after an accepted one and, when the handler answers a promise, until that is
 * settled. A failure is told, unless a dispatch has done so already.
 */
export function useTapGuard<Args extends unknown[]>(handler: Handler<Args>, guardMs: number) {
  const newest = useRef(handler);
  useEffect(() => {
    newest.current = handler;
  });
  const closed = useRef(false);
  return useCallback(
    async (...args: Args) => {
      webKeyboardDismiss();
      if (closed.current) return;
      closed.current = true;
      const pause = wait(guardMs);
      try {
        await asTap(() => newest.current?.(...args));
      } catch (failure) {
        reportFailure(failure);
      }
      await pause;
      closed.current = false;
    },
    [guardMs],
  );
}
