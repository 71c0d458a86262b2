import { createCell } from 'app/core/cell';
import { createContext, type ReactNode, useEffect, useState } from 'react';
import { CoveredContext } from './NavigationContext';

/** Whether the screen around is in sight, for those who draw the same either way: a change doesn't draw them again. */
export const SightContext = createContext(createCell(true));

/** Tells what it holds whether it is out of sight. */
export function Sight({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const [sight] = useState(() => createCell(!isCovered));
  useEffect(() => {
    if (sight.get() === isCovered) sight.set(!isCovered);
  }, [sight, isCovered]);
  return (
    <SightContext.Provider value={sight}>
      <CoveredContext.Provider value={isCovered}>{children}</CoveredContext.Provider>
    </SightContext.Provider>
  );
}
