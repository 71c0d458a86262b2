import { webKeyboardDismiss } from 'app/core/device/keyboard';
import { reportFailure } from 'app/core/store/failures';
import { runAsTap } from 'app/core/tap';
import { wait } from 'app/core/wait';
import { useCallback, useRef } from 'react';

/**
 * Ignores further presses for `guardMs`, and until the promise that the handler returns has settled. If that rejects,
 * the user sees the error.
 *
 * Pass the same `handler` on every render, so that the returned function stays the same too.
 */
export function useTapGuard<Args extends unknown[]>(handler: (...args: Args) => unknown, guardMs: number) {
  const isBlocked = useRef(false);
  return useCallback(
    async (...args: Args) => {
      webKeyboardDismiss();
      if (isBlocked.current) return;
      isBlocked.current = true;
      const pause = wait(guardMs);
      try {
        await runAsTap(() => handler(...args));
      } catch (error) {
        reportFailure(error);
      }
      await pause;
      isBlocked.current = false;
    },
    [handler, guardMs],
  );
}
