import { useEffect, useState } from 'react';

/** False at first, and true once the component has been there for so long. */
export function useHasElapsed(milliseconds: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isLater;
}
