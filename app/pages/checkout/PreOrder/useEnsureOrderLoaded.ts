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
export function useEnsureOrderLoaded(params: PreviewQuery): boolean {
  const dispatch = useDispatch();
  const getIsFocused = useGetIsFocused();
  const isOrderLoaded = useAppState(({ preorder }) => preorder.initialLines === params.skuIdAndQuantity);
  const loadOrder = useCallback(() => {
    if (!isOrderLoaded && getIsFocused()) loadInitialData(dispatch, { routeName: 'PreOrder', params });
  }, [dispatch, isOrderLoaded, getIsFocused, params]);
  useEffect(loadOrder, [loadOrder]);
  useOnRefocus(loadOrder);
  return isOrderLoaded;
}
