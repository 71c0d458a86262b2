import { hasSubmittedValues, recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import {
  AccountStatus,
  AuditStatus,
  type MerchantUpdate,
  type MerchantUpdateResult,
  type O2OCustomerDetail,
  UPDATE_ACCEPTED_CODE,
} from 'app/domain/merchant';
import type { FinanceUpdate, O2OShop, O2OShopDefault } from 'app/domain/shop';
import * as service from 'app/services/shop';

/** Data of the partner shop that the user manages. */
export interface MerchantState {
  shopO2OInfo: Record<string, unknown>;
}

/** Other shop data is returned to the screen and not stored, because it is sensitive. */
export interface MerchantActions {
  /** Like `shop/getShopInfo`, but from another endpoint. No screen uses it at the moment. */
  'shop/getShopInfo2': Action<{ shopId: Id }, O2OShop>;
  'shop/getO2OShopInfo': Action<{ shopId: Id }, Record<string, unknown>>;
  'shop/getO2OShopDetailInfo': Action<{ shopId: Id }, O2OCustomerDetail>;
  'shop/getO2OShopDefault': Action<{ shopId: Id }, O2OShopDefault>;
  'shop/updateO2OShop': Action<{ payload: { updateInfo: Partial<O2OShop> } }, boolean>;
  'shop/updateO2OShopFinance': Action<{ payload: { updateInfo: FinanceUpdate } }, boolean>;
  'shop/updateO2OShopRelativeInfo': Action<{ payload: { updateInfo: MerchantUpdate } }, MerchantUpdateResult>;
}

export const merchantState: MerchantState = { shopO2OInfo: {} };

/** Reconstructs the response to an update if it was lost. Returns undefined if the server doesn't have the data. */
async function recoverResult(update: MerchantUpdate): Promise<MerchantUpdateResult | undefined> {
  const record = await service.getO2OShopDetailInfo(update.id);
  const { payBankAccount } = update.payInfoMap;
  const { taxCode } = update.invoiceInfoMap;
  const { legalPersonName, legalCredentialNumber } = update.cpcnInfoMap;
  const status = Number(record.cpcnStatus);
  // Compare the data as well, because earlier data, or data from another device, may have the same status.
  const isSameData =
    hasSubmittedValues({ payBankAccount }, record.payInfoMap) &&
    hasSubmittedValues({ taxCode }, record.invoiceInfoMap) &&
    hasSubmittedValues({ legalPersonName, legalCredentialNumber }, record.cpcnInfoMap);
  const isAccepted = update.isOpenAccount
    ? status === AccountStatus.unconfirmed
    : Number(record.status) === AuditStatus.underReview;
  return isSameData && isAccepted ? { code: UPDATE_ACCEPTED_CODE, status } : undefined;
}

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
  getO2OShopDetailInfo: ({ shopId }) => call(service.getO2OShopDetailInfo, shopId),
  getO2OShopDefault: ({ shopId }) => call(service.getO2OShopDefault, shopId),
  updateO2OShop: ({ payload: { updateInfo } }) => call(service.updateO2OShop, updateInfo),
  updateO2OShopFinance: ({ payload: { updateInfo } }) => call(service.updateO2OShopFinance, updateInfo),
  *updateO2OShopRelativeInfo({ payload: { updateInfo } }) {
    return yield* call(
      recoverFromServer,
      () => service.updateO2OShopRelativeInfo(updateInfo),
      () => recoverResult(updateInfo),
    );
  },
};
