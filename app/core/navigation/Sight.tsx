import { type Cell, createCell } from 'app/core/cell';
import { createContext, type ReactNode, type RefObject, useEffect, useMemo, useRef } from 'react';
import { CoveredContext } from './NavigationContext';

interface SightOfScreen {
  isCovered: RefObject<boolean>;
  /** How often the screen came back into sight. */
  returns: Cell<number>;
}

/** Whether the screen around is in sight, for those who draw the same either way: a change doesn't draw them again. */
export const SightContext = createContext<SightOfScreen>({
  isCovered: { current: false },
  returns: createCell(0),
});

/** Tells what it holds whether it is out of sight. */
export function Sight({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const newest = useRef(isCovered);
  newest.current = isCovered;
  const sight = useMemo<SightOfScreen>(() => ({ isCovered: newest, returns: createCell(0) }), []);

  const wasCovered = useRef(isCovered);
  useEffect(() => {
    if (wasCovered.current && !isCovered) sight.returns.set(sight.returns.get() + 1);
    wasCovered.current = isCovered;
  }, [sight, isCovered]);
  return (
    <SightContext.Provider value={sight}>
      <CoveredContext.Provider value={isCovered}>{children}</CoveredContext.Provider>
    </SightContext.Provider>
  );
}
