import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { loadInitialData } from 'app/shell/navigation/initialData';
import { useCallback, useEffect } from 'react';

/**
 * Answers whether the order in hand is that of the screen. Another one may have been begun over it: back on the screen
 * its own is loaded again.
 */
export function useOwnOrder(params: PreviewQuery): boolean {
  const dispatch = useDispatch();
  const isInSight = useGetIsFocused();
  const isOwn = useAppState(({ preorder }) => preorder.openedWith === params.skuIdAndQuantity);
  const loadOwn = useCallback(() => {
    if (!isOwn && isInSight()) loadInitialData(dispatch, { routeName: 'PreOrder', params });
  }, [dispatch, isOwn, isInSight, params]);
  useEffect(loadOwn, [loadOwn]);
  useOnRefocus(loadOwn);
  return isOwn;
}
