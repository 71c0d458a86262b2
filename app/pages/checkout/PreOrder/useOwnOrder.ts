import { loadEntry } from 'app/core/navigation/entryLoading';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { useEffect } from 'react';

/**
 * Answers whether the order in hand is that of the screen. Another one may have been begun over it: back on the screen
 * its own is loaded again.
 */
export function useOwnOrder(params: PreviewQuery): boolean {
  const dispatch = useDispatch();
  const isCovered = useIsCovered();
  const isOwn = useAppState(({ preorder }) => preorder.openedWith === params.skuIdAndQuantity);
  useEffect(() => {
    if (!isOwn && !isCovered) loadEntry(dispatch, { routeName: 'PreOrder', params });
  }, [dispatch, isOwn, isCovered, params]);
  return isOwn;
}
