import { useEffect, useRef } from 'react';

/** A widget may be drawn and held in the same frame: that long it has to be in sight before somebody has seen it. */
const MIN_VISIBLE_MS = 50;

/** Whether somebody has seen what is in sight now, or was before. */
export function useWasSeen(isVisible: boolean): boolean {
  const wasSeen = useRef(false);
  useEffect(() => {
    if (!isVisible) return undefined;
    const timer = setTimeout(() => {
      wasSeen.current = true;
    }, MIN_VISIBLE_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return wasSeen.current;
}
