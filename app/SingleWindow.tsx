import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { createAtom, useAtom } from './core/atom';

/** The mounted instances of this component, oldest first. */
const windows = createAtom<readonly object[]>([]);
let hasRendered = false;

interface SingleWindowProps {
  children: ReactNode;
  /** Called when the app is rendered again after Android has destroyed its window. Returns a cleanup function. */
  onRecreate: () => () => void;
}

/**
 * Renders the app in one window at a time. Android may destroy the window while the JavaScript keeps running, and
 * create a new one when the user returns. When the system's font size changes, it creates the new window before it
 * destroys the old one, whose cleanup would then affect both.
 */
export function SingleWindow({ children, onRecreate }: SingleWindowProps) {
  const [thisWindow] = useState({});
  useLayoutEffect(() => {
    windows.set([...windows.get(), thisWindow]);
    return () => windows.set(windows.get().filter((window) => window !== thisWindow));
  }, [thisWindow]);
  const [oldest = thisWindow] = useAtom(windows);
  const isOnly = oldest === thisWindow;

  useEffect(() => {
    if (!isOnly) return;
    if (hasRendered) return onRecreate();
    hasRendered = true;
  }, [isOnly, onRecreate]);
  return isOnly && children;
}
