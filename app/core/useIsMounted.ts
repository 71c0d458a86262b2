import { useCallback, useEffect, useRef } from 'react';

/** Answers whether the screen around is still there: whoever has left it isn't led on by its late answers. */
export function useIsMounted(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}
