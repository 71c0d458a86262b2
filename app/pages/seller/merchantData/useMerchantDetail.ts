import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';

/**
 * Loads a shop's payment and invoice data. A new shop has none, so `detail` is an empty object then and the form is
 * still shown.
 */
export function useMerchantDetail(shopId: Id) {
  const dispatch = useDispatch();
  return useRequest(
    async () => ({ detail: (await dispatch({ type: 'shop/getO2OShopDetailInfo', shopId })) || {} }),
    [dispatch, shopId],
  );
}
