import { useContext, useEffect, useRef } from 'react';
import { SightContext } from './Sight';

/** Runs whenever the screen around the component comes back into sight. */
export function useReturn(onReturn: () => unknown) {
  const newest = useRef(onReturn);
  newest.current = onReturn;
  const sight = useContext(SightContext);
  useEffect(() => sight.subscribe(() => void (sight.get() && newest.current())), [sight]);
}
