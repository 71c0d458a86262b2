import { ScreenFocusContext, STALE_AFTER_MS } from 'app/core/navigation/ScreenFocusProvider';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useContext, useRef } from 'react';

/**
 * When to load data again: each time the enclosing screen regains the focus, or only if the data is then more than an
 * hour old. Returning to the app after an hour counts as regaining the focus.
 */
export type RefetchOn = 'focus' | 'stale';

/**
 * Calls `refetch` when the data of the enclosing screen has to be loaded again. If that fails or resolves to `false`,
 * stale data is refetched when the user next returns to the screen or the app, and when the network is back.
 *
 * Prefer the `refetchOn` option of a request or a list. This hook is for screens that combine several requests.
 */
export function useRefetchOn(refetchOn: RefetchOn | undefined, refetch: () => Promise<unknown> | undefined) {
  const loadedAt = useRef(Date.now());
  const { focusedAt } = useContext(ScreenFocusContext);
  useOnRefocus(async () => {
    const previous = loadedAt.current;
    if (!refetchOn || (refetchOn === 'stale' && Date.now() - previous < STALE_AFTER_MS)) return;
    loadedAt.current = Date.now();
    const isRefreshed = await refetch()?.catch(() => false);
    if (isRefreshed !== false) return;
    loadedAt.current = previous;
    // Lets `ScreenFocusProvider` refocus the screen as soon as the user returns to the app or the network is back.
    focusedAt.current = previous;
  });
}
