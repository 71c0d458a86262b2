import { useContext, useEffect, useRef } from 'react';
import { SightContext } from './Sight';

/** Runs whenever the screen around the component comes back into sight, also from the phone's pocket after an hour. */
export function useReturn(onReturn: () => unknown) {
  const newest = useRef(onReturn);
  newest.current = onReturn;
  const { returns } = useContext(SightContext);
  useEffect(() => returns.subscribe(() => void newest.current()), [returns]);
}
