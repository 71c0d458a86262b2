import { webKeyboardDismiss } from 'app/core/device/keyboard';
import { reportFailure } from 'app/core/store/failures';
import { runAsTap } from 'app/core/tap';
import { wait } from 'app/core/wait';
import { useCallback, useRef } from 'react';

/**
 * Swallows further presses for a while after an accepted one and, when the handler answers a promise, until that is
 * settled. A failure is told, unless a dispatch has done so already. The handler is to be the same at every drawing.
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
