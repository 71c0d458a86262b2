import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { createAtom, useAtom } from './core/atom';

/** The windows that are there, the oldest first. */
const windows = createAtom<readonly object[]>([]);
let hasRendered = false;

interface SingleWindowProps {
  children: ReactNode;
  /** Called when the app is drawn anew. Answers a function that ends what it began. */
  onRecreate: () => () => void;
}

/**
 * Android ends a window while the app goes on, and draws it anew when somebody comes back. A new size of the phone's font
 * makes the new one before the old one ends, which would clear up after both.
 */
export function SingleWindow({ children, onRecreate }: SingleWindowProps) {
  const [own] = useState({});
  useLayoutEffect(() => {
    windows.set([...windows.get(), own]);
    return () => windows.set(windows.get().filter((window) => window !== own));
  }, [own]);
  const [oldest = own] = useAtom(windows);
  const isOnly = oldest === own;

  useEffect(() => {
    if (!isOnly) return;
    if (hasRendered) return onRecreate();
    hasRendered = true;
  }, [isOnly, onRecreate]);
  return isOnly && children;
}
