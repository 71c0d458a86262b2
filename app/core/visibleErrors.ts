import { useEffect } from 'react';
import { useIsCovered } from './navigation/NavigationContext';

let visibleErrors = 0;

/** Whether a visible component already shows a load error. An error toast would cover its retry button. */
export const isErrorVisible = () => visibleErrors > 0;

/** Call this in components that show an inline load error, so that no error toast covers their retry button. */
export function useVisibleError() {
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) return;
    visibleErrors += 1;
    return () => {
      visibleErrors -= 1;
    };
  }, [isCovered]);
}
