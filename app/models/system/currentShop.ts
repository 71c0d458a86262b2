import { setShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import { setStore } from 'app/core/storage/deviceStore';
import { put } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';

/** From here on everything is asked of the partner's shop, or of the mall itself for null. */
export function* setCurrentShop(shopIdToken: Id | null): SagaGenerator {
  setShopId(shopIdToken);
  yield* put({ type: 'system/querySuccess', payload: { loadingStorage: false, shopIdToken } });
}

/** Makes a partner's shop the current one, also after a restart. */
export function* switchShop(shopId: Id | null): SagaGenerator {
  void setStore('shopIdToken', shopId);
  yield* setCurrentShop(shopId);
  yield* put({ type: 'shop/getShopInfo', shopId: shopId ?? undefined });
}
