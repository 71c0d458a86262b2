import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useRequest } from 'app/core/useRequest';
import { useCallback } from 'react';

/** What the mall holds of a shop; a new one may have nothing yet, and its form is shown all the same. */
export function useMerchantDetail(shopId: Id) {
  const dispatch = useDispatch();
  return useRequest(
    useCallback(
      async () => ({ detail: (await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId })) || {} }),
      [dispatch, shopId],
    ),
  );
}
