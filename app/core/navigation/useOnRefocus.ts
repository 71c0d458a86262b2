import { useContext, useEffect, useRef } from 'react';
import { ScreenFocusContext } from './ScreenFocusProvider';

/** Runs whenever the screen around the component comes back into sight, also from the phone's pocket after an hour. */
export function useOnRefocus(onReturn: () => unknown) {
  const newest = useRef(onReturn);
  newest.current = onReturn;
  const { returns } = useContext(ScreenFocusContext);
  useEffect(() => returns.subscribe(() => void newest.current()), [returns]);
}
