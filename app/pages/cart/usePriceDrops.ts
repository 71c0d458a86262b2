import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import type { CartLine } from 'app/records/cart';
import { useLayoutEffect, useRef, useState } from 'react';

const none: string[] = [];

/** The lines whose price has dropped, to be visited one after the other from the top; each load of the cart begins anew. */
export function usePriceDrops(
  lines: CartLine[],
  drops: Record<string, string>,
  scrollTo: (top: number) => void,
) {
  const [left, setLeft] = useState(none);
  const tops = useRef<Record<string, number>>({});
  const awaited = useRef<string>(undefined);
  const isCovered = useIsCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes back has been told
  useLayoutEffect(() => setLeft(none), [isCovered]);
  useLayoutEffect(() => {
    const dropped = lines.map(({ sku }) => String(sku.id)).filter((id) => id in drops);
    setLeft(dropped.length > 0 ? dropped : none);
  }, [lines, drops]);

  return {
    left,
    /** Takes how far down a line stands. */
    place(skuId: Id, top: number) {
      tops.current[skuId] = top;
      if (awaited.current !== String(skuId)) return;
      awaited.current = undefined;
      scrollTo(top);
    },
    visitNext() {
      const [next, ...others] = left;
      setLeft(others);
      // A row that is still to be drawn is visited once it stands.
      if (next in tops.current) scrollTo(tops.current[next]);
      else awaited.current = next;
    },
  };
}
