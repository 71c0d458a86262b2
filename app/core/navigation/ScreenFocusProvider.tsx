import { type Atom, createAtom } from 'app/core/atom';
import { onActive } from 'app/core/device/onActive';
import { onNetworkBack } from 'app/core/device/onNetworkBack';
import { isSessionAlive } from 'app/core/http/loginStatus';
import { asBackgroundRefresh } from 'app/core/store/account';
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

/** Who comes back to the app so much later comes back to the screen too: what it shows may be yesterday's. */
export const OLD_MS = 3_600_000;

interface SightOfScreen {
  isCovered: RefObject<boolean>;
  /** False once the screen was closed, or the phone has ended its window. */
  isDrawn: RefObject<boolean>;
  /** How often the screen came back into sight. */
  returns: Atom<number>;
  /** When it last did. */
  cameAt: RefObject<number>;
}

/** Whether the screen around is in sight, for those who draw the same either way: a change doesn't draw them again. */
export const ScreenFocusContext = createContext<SightOfScreen>({
  isCovered: { current: false },
  isDrawn: { current: true },
  returns: createAtom(0),
  cameAt: { current: 0 },
});

/** Tells what it holds whether it is out of sight. */
export function ScreenFocusProvider({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const newest = useRef(isCovered);
  newest.current = isCovered;
  const isDrawn = useRef(true);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  const cameAt = useRef(Date.now());
  const sight = useMemo<SightOfScreen>(
    () => ({ isCovered: newest, isDrawn, returns: createAtom(0), cameAt }),
    [],
  );

  const comeBack = useCallback(() => {
    cameAt.current = Date.now();
    sight.returns.set(sight.returns.get() + 1);
  }, [sight]);
  const wasCovered = useRef(isCovered);
  useEffect(() => {
    if (wasCovered.current && !isCovered) comeBack();
    wasCovered.current = isCovered;
  }, [comeBack, isCovered]);
  useEffect(() => {
    const isOld = () => !newest.current && Date.now() - cameAt.current >= OLD_MS;
    const look = async () => {
      if (isOld() && (await isSessionAlive()) && isOld()) asBackgroundRefresh(comeBack);
    };
    // A phone that wakes may have its network a moment later.
    const listening = [onActive(look), onNetworkBack(look)];
    return () => {
      for (const stop of listening) stop();
    };
  }, [comeBack]);
  return (
    <ScreenFocusContext.Provider value={sight}>
      <CoveredContext.Provider value={isCovered}>{children}</CoveredContext.Provider>
    </ScreenFocusContext.Provider>
  );
}
