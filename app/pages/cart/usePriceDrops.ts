import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useLayoutEffect, useRef, useState } from 'react';

/** The lines whose price has dropped, to be visited one after the other from the top; each load of the cart begins anew. */
export function usePriceDrops(drops: Record<string, string>) {
  const [left, setLeft] = useState<string[]>([]);
  const tops = useRef<Record<string, number>>({});
  const isCovered = useIsCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes back has been told
  useLayoutEffect(() => setLeft([]), [isCovered]);
  useLayoutEffect(() => setLeft(Object.keys(drops)), [drops]);

  const place = (skuId: Id, top: number) => {
    tops.current[skuId] = top;
  };
  /** Answers where the next one stands. */
  const visitNext = () => {
    const [next, ...others] = [...left].sort(
      (one, other) => (tops.current[one] ?? 0) - (tops.current[other] ?? 0),
    );
    setLeft(others);
    return tops.current[next] ?? 0;
  };
  return { left, place, visitNext };
}
