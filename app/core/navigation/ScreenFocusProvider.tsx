import { type Atom, createAtom } from 'app/core/atom';
import { onActive } from 'app/core/device/onActive';
import { onReconnect } from 'app/core/device/onReconnect';
import { isSessionAlive } from 'app/core/http/loginStatus';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import {
  createContext,
  type ReactNode,
  type RefObject,
  useCallback,
  useEffect,
  useMemo,
  useRef,
} from 'react';
import { CoveredContext } from './NavigationContext';

/**
 * Data older than this is stale. If the user returns to the app after this long, that counts as refocusing the screen.
 */
export const STALE_AFTER_MS = 3_600_000;

interface ScreenFocus {
  isCovered: RefObject<boolean>;
  /** False once the screen has unmounted. */
  isMounted: RefObject<boolean>;
  /** How often the screen has regained the focus. */
  refocusCount: Atom<number>;
  /** When the screen was last focused. */
  focusedAt: RefObject<number>;
}

/** Focus state that a component can read without re-rendering when it changes. To re-render, use `useIsCovered`. */
export const ScreenFocusContext = createContext<ScreenFocus>({
  isCovered: { current: false },
  isMounted: { current: true },
  refocusCount: createAtom(0),
  focusedAt: { current: 0 },
});

/** Provides a screen's focus state to the components on it. */
export function ScreenFocusProvider({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const latestIsCovered = useRef(isCovered);
  latestIsCovered.current = isCovered;
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  const focusedAt = useRef(Date.now());
  const focus = useMemo<ScreenFocus>(
    () => ({ isCovered: latestIsCovered, isMounted, refocusCount: createAtom(0), focusedAt }),
    [],
  );

  const refocus = useCallback(() => {
    focusedAt.current = Date.now();
    focus.refocusCount.set(focus.refocusCount.get() + 1);
  }, [focus]);
  const wasCovered = useRef(isCovered);
  useEffect(() => {
    if (wasCovered.current && !isCovered) refocus();
    wasCovered.current = isCovered;
  }, [refocus, isCovered]);
  useEffect(() => {
    const isStale = () => !latestIsCovered.current && Date.now() - focusedAt.current >= STALE_AFTER_MS;
    const refocusIfStale = async () => {
      if (isStale() && (await isSessionAlive()) && isStale()) asBackgroundRefresh(refocus);
    };
    // When the phone wakes up, it may still be offline, so check again once the network is back.
    const unsubscribers = [onActive(refocusIfStale), onReconnect(refocusIfStale)];
    return () => {
      for (const unsubscribe of unsubscribers) unsubscribe();
    };
  }, [refocus]);
  return (
    <ScreenFocusContext.Provider value={focus}>
      <CoveredContext.Provider value={isCovered}>{children}</CoveredContext.Provider>
    </ScreenFocusContext.Provider>
  );
}
