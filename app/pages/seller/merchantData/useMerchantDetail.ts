import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';

/** What the mall holds of a shop; a new one may have nothing yet, and its form is shown all the same. */
export function useMerchantDetail(shopId: Id) {
  const dispatch = useDispatch();
  return useAnswer(
    useCallback(
      async () => ({ detail: (await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId })) || {} }),
      [dispatch, shopId],
    ),
  );
}
