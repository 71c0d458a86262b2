import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';

/** What the mall holds of a shop; a new one may have nothing yet, and its form is shown all the same. */
export function useMerchantDetail(shopId: Id) {
  const dispatch = useDispatch();
  return useRequest(
    async () => ({ detail: (await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId })) || {} }),
    [dispatch, shopId],
  );
}
