import { useEffect, useRef } from 'react';

/** A widget may be drawn and held in the same frame: that long it has to be in sight before somebody has seen it. */
const GLANCE_MS = 50;

/** Whether somebody has seen what is in sight now, or was before. */
export function useWasSeen(isInSight: boolean): boolean {
  const wasSeen = useRef(false);
  useEffect(() => {
    if (!isInSight) return undefined;
    const timer = setTimeout(() => {
      wasSeen.current = true;
    }, GLANCE_MS);
    return () => clearTimeout(timer);
  }, [isInSight]);
  return wasSeen.current;
}
