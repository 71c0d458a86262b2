import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { createUntouchedCheck } from 'app/core/tap';
import type { CartLine } from 'app/domain/cart';
import { useLayoutEffect, useRef, useState } from 'react';
import { ROW_GAP } from './CartLineRow';

const noIds: string[] = [];
const getSkuIds = (lines: CartLine[]) => lines.map(({ sku }) => String(sku.id));

/**
 * Counts the cart lines whose price has dropped since they were added. Each call of `scrollToNext` shows the next one.
 */
export function usePriceDrops(
  lines: CartLine[],
  drops: Record<string, string>,
  isLoading: boolean,
  scrollTo: (top: number) => void,
) {
  /** Lines with a lower price that the user hasn't scrolled to yet. */
  const [remainingIds, setRemainingIds] = useState(noIds);
  const rowHeights = useRef<Record<string, number>>({});
  const target = useRef({ id: '', isUntouched: (): boolean => false });
  const isCovered = useIsCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: users who return to the cart have seen the tip already
  useLayoutEffect(() => setRemainingIds(noIds), [isCovered]);
  // Update the tip when a request starts, not when it ends: appearing together with the new lines, it would move them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: start again with each load
  useLayoutEffect(() => {
    const droppedIds = getSkuIds(lines).filter((id) => id in drops);
    setRemainingIds(droppedIds.length > 0 ? droppedIds : noIds);
  }, [lines, drops, isLoading]);

  /** Keeps scrolling to the line while rows above it are still being measured, until the user touches the screen. */
  const scrollToTarget = () => {
    const { id, isUntouched } = target.current;
    if (!isUntouched()) return;
    const ids = getSkuIds(lines);
    const idsAbove = ids.slice(0, ids.indexOf(id));
    // Rows further down may not be rendered yet. `measureRow` calls this function again when they are.
    if ([id, ...idsAbove].every((one) => one in rowHeights.current))
      scrollTo(idsAbove.reduce((top, one) => top + rowHeights.current[one] + ROW_GAP, ROW_GAP));
  };

  return {
    remainingCount: remainingIds.length,
    measureRow(skuId: Id, height: number) {
      if (rowHeights.current[skuId] === height) return;
      rowHeights.current[skuId] = height;
      scrollToTarget();
    },
    scrollToNext() {
      const [id, ...others] = remainingIds;
      setRemainingIds(others);
      target.current = { id, isUntouched: createUntouchedCheck() };
      scrollToTarget();
    },
  };
}
