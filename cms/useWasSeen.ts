import { useEffect, useRef } from 'react';

/** How long a widget must be visible to count as seen. Some are rendered and hidden again in the same frame. */
const MIN_VISIBLE_MS = 50;

/** Returns true once the component has been visible, so that it isn't hidden again. */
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
