import { useContext, useEffect, useRef } from 'react';
import { ScreenFocusContext } from './ScreenFocusProvider';

/** Calls `onRefocus` when the enclosing screen regains the focus, or the user returns to the app after an hour. */
export function useOnRefocus(onRefocus: () => unknown) {
  const latestOnRefocus = useRef(onRefocus);
  latestOnRefocus.current = onRefocus;
  const { refocusCount } = useContext(ScreenFocusContext);
  useEffect(() => refocusCount.subscribe(() => void latestOnRefocus.current()), [refocusCount]);
}
