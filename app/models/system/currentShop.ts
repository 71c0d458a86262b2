import { setShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import { setStore } from 'app/core/storage/deviceStore';
import { put } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';

/**
 * Sets the shop that all following requests are for. Null means the official shop. Use this only while the app starts;
 * to change the shop later, use `switchShop`.
 */
export function* setCurrentShop(shopIdToken: Id | null): SagaGenerator {
  setShopId(shopIdToken);
  yield* put({ type: 'system/querySuccess', payload: { loadingStorage: false, shopIdToken } });
}

/** Switches to another shop, and stores it for the next start of the app. */
export function* switchShop(shopId: Id | null): SagaGenerator {
  void setStore('shopIdToken', shopId);
  yield* setCurrentShop(shopId);
  yield* put({ type: 'shop/getShopInfo', shopId: shopId ?? undefined });
}
