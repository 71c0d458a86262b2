import { useRef, useState } from 'react';

type Functions = Record<string, (...args: never[]) => unknown>;

/**
 * Returns functions that stay the same across renders and always call their latest version. Pass them to memoized rows,
 * which then re-render only when their own data changes.
 */
export function useStableCallbacks<Callbacks extends Functions>(functions: Callbacks): Callbacks {
  const latest = useRef(functions);
  latest.current = functions;
  const [stable] = useState(() => {
    const toStable = (name: string) => [name, (...args: never[]) => latest.current[name](...args)] as const;
    return Object.fromEntries(Object.keys(functions).map(toStable)) as Callbacks;
  });
  return stable;
}
