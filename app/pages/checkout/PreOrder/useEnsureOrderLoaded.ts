import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreviewQuery } from 'app/services/checkout';
import { loadInitialData } from 'app/shell/navigation/initialData';
import { useCallback, useEffect } from 'react';

/**
 * Returns whether the store contains the order of this screen. If another checkout on top of it has replaced the order,
 * loads it again when the buyer returns.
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
