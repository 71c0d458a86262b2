import { useEffect } from 'react';
import { useIsCovered } from './navigation/NavigationContext';

let inSight = 0;

/** Whether a screen says itself that something failed to load: no message then lies over the button that helps. */
export const isFailureInSight = () => inSight > 0;

/** For what a screen shows in place of something that failed to load. */
export function useFailureInSight() {
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) return;
    inSight += 1;
    return () => {
      inSight -= 1;
    };
  }, [isCovered]);
}
