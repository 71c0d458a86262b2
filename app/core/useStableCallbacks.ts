import { useRef, useState } from 'react';

type Functions = Record<string, (...args: never[]) => unknown>;

/**
 * Hands out the same functions at every drawing; each runs the newest of its name. So a row that is kept by `memo` is
 * drawn again only for news of its own.
 */
export function useStableCallbacks<Given extends Functions>(functions: Given): Given {
  const newest = useRef(functions);
  newest.current = functions;
  const [steady] = useState(() => {
    const runNewest = (name: string) => [name, (...args: never[]) => newest.current[name](...args)] as const;
    return Object.fromEntries(Object.keys(functions).map(runNewest)) as Given;
  });
  return steady;
}
