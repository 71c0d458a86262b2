import { useIsInSight } from 'app/core/navigation/useIsInSight';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { loadEntry } from 'app/shell/road/entryLoading';
import { useCallback, useEffect } from 'react';

/**
 * Answers whether the order in hand is that of the screen. Another one may have been begun over it: back on the screen
 * its own is loaded again.
 */
export function useOwnOrder(params: PreviewQuery): boolean {
  const dispatch = useDispatch();
  const isInSight = useIsInSight();
  const isOwn = useAppState(({ preorder }) => preorder.openedWith === params.skuIdAndQuantity);
  const loadOwn = useCallback(() => {
    if (!isOwn && isInSight()) loadEntry(dispatch, { routeName: 'PreOrder', params });
  }, [dispatch, isOwn, isInSight, params]);
  useEffect(loadOwn, [loadOwn]);
  useReturn(loadOwn);
  return isOwn;
}
