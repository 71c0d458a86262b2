import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { untilTouched } from 'app/core/tap';
import type { CartLine } from 'app/records/cart';
import { useLayoutEffect, useRef, useState } from 'react';
import { ROW_GAP } from './CartLineRow';

const none: string[] = [];
const idsOf = (lines: CartLine[]) => lines.map(({ sku }) => String(sku.id));

/** The lines whose price has dropped, to be visited one after the other from the top; each load of the cart begins anew. */
export function usePriceDrops(
  lines: CartLine[],
  drops: Record<string, string>,
  isLoading: boolean,
  scrollTo: (top: number) => void,
) {
  const [left, setLeft] = useState(none);
  const heights = useRef<Record<string, number>>({});
  const visit = useRef({ id: '', isFollowed: (): boolean => false });
  const isCovered = useIsCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes back has been told
  useLayoutEffect(() => setLeft(none), [isCovered]);
  // As soon as the cart is asked for: coming with the answer, the tip would move the lines.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each load begins anew
  useLayoutEffect(() => {
    const dropped = idsOf(lines).filter((id) => id in drops);
    setLeft(dropped.length > 0 ? dropped : none);
  }, [lines, drops, isLoading]);

  /** Scrolls to the visited line, for as long as that moves. */
  const follow = () => {
    const { id, isFollowed } = visit.current;
    if (!isFollowed()) return;
    const ids = idsOf(lines);
    const above = ids.slice(0, ids.indexOf(id));
    // Further down rows are still to be drawn.
    if ([id, ...above].every((one) => one in heights.current))
      scrollTo(above.reduce((top, one) => top + heights.current[one] + ROW_GAP, ROW_GAP));
  };

  return {
    left,
    /** Takes how high a line's row is. */
    measure(skuId: Id, height: number) {
      if (heights.current[skuId] === height) return;
      heights.current[skuId] = height;
      follow();
    },
    visitNext() {
      const [id, ...others] = left;
      setLeft(others);
      visit.current = { id, isFollowed: untilTouched() };
      follow();
    },
  };
}
