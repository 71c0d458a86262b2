import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { MerchantUpdate, MerchantUpdateReply, O2OCustomerDetail } from 'app/records/merchant';
import type { FinanceUpdate, O2OShop, O2OShopDefault } from 'app/records/shop';
import * as service from 'app/services/shop';

/** What a merchant sees and changes of a shop. */
export interface MerchantState {
  shopO2OInfo: Record<string, unknown>;
  shopO2ODefault: Partial<O2OShopDefault>;
  shopO2ODetailInfo: O2OCustomerDetail;
}

/** The updates answer what the server says: something true when it took them. */
export interface MerchantActions {
  'shop/getShopInfo2': Action<{ shopId: Id }, O2OShop>;
  'shop/getO2OShopInfo': Action<{ shopId: Id }, Record<string, unknown>>;
  'shop/getO2OShopDetailInfo': Action<{ shopId: Id }, O2OCustomerDetail>;
  'shop/getO2OShopDefault': Action<{ shopId: Id }, O2OShopDefault>;
  'shop/updateO2OShop': Action<{ payload: { updateInfo: Partial<O2OShop> } }, unknown>;
  'shop/updateO2OShopFinance': Action<{ payload: { updateInfo: FinanceUpdate } }, unknown>;
  'shop/updateO2OShopRelativeInfo': Action<{ payload: { updateInfo: MerchantUpdate } }, MerchantUpdateReply>;
}

export const merchantState: MerchantState = { shopO2OInfo: {}, shopO2ODefault: {}, shopO2ODetailInfo: {} };

export const merchantEffects: EffectsOf<MerchantActions> = {
  *getShopInfo2({ shopId }) {
    const shopInfo = yield* call(service.getShopInfo2, shopId);
    yield* put({ type: 'shop/success', payload: { shopInfo } });
    return shopInfo;
  },
  *getO2OShopInfo({ shopId }) {
    const shopO2OInfo = yield* call(service.getO2OShopInfo, shopId);
    yield* put({ type: 'shop/success', payload: { shopO2OInfo } });
    return shopO2OInfo;
  },
  *getO2OShopDetailInfo({ shopId }) {
    const shopO2ODetailInfo = yield* call(service.getO2OShopDetailInfo, shopId);
    yield* put({ type: 'shop/success', payload: { shopO2ODetailInfo } });
    return shopO2ODetailInfo;
  },
  *getO2OShopDefault({ shopId }) {
    const shopO2ODefault = yield* call(service.getO2OShopDefault, shopId);
    yield* put({ type: 'shop/success', payload: { shopO2ODefault } });
    return shopO2ODefault;
  },
  *updateO2OShop({ payload: { updateInfo } }) {
    return yield* call(service.updateO2OShop, updateInfo);
  },
  *updateO2OShopFinance({ payload: { updateInfo } }) {
    return yield* call(service.updateO2OShopFinance, updateInfo);
  },
  *updateO2OShopRelativeInfo({ payload: { updateInfo } }) {
    return yield* call(service.updateO2OShopRelativeInfo, updateInfo);
  },
};
