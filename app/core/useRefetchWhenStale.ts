import { useContext, useRef } from 'react';
import { OLD_MS, ScreenFocusContext } from './navigation/ScreenFocusProvider';
import { useOnRefocus } from './navigation/useOnRefocus';

/**
 * Calls `refetch` when the enclosing screen regains the focus and its data is more than an hour old. If that fails or
 * resolves to `false`, tries again when the user next returns to the screen or the app, and when the network is back.
 */
export function useRefetchWhenStale(refetch: () => Promise<unknown> | undefined) {
  const loadedAt = useRef(Date.now());
  const { focusedAt } = useContext(ScreenFocusContext);
  useOnRefocus(async () => {
    const previous = loadedAt.current;
    if (Date.now() - previous < OLD_MS) return;
    loadedAt.current = Date.now();
    const isRefreshed = await refetch()?.catch(() => false);
    if (isRefreshed !== false) return;
    loadedAt.current = previous;
    // Lets `ScreenFocusProvider` refocus the screen as soon as the user returns to the app or the network is back.
    focusedAt.current = previous;
  });
}
