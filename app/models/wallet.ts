import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { CommissionStatistics } from 'app/records/commission';
import type { SettleStatistic } from 'app/records/settlement';
import type { WalletAmount, WalletStatus } from 'app/records/wallet';
import { getIncomesStatistics, getO2OShopIncomesStatistics } from 'app/services/income';
import { getWalletAccountStatus, getWalletAmount } from 'app/services/wallet';

export interface WalletState {
  /** Both are empty until the server has answered. */
  status: Partial<WalletStatus>;
  amount: Partial<WalletAmount>;
}

export interface WalletActions {
  'wallet/setStatus': Action<{ payload: WalletStatus }>;
  'wallet/setAmount': Action<{ payload: WalletAmount }>;
  'wallet/getWalletAccountStatus': Action<Record<never, never>, WalletStatus>;
  'wallet/getWalletAmount': Action;
  /** Of a settled month "YYYY-MM", or of the present. */
  'wallet/getIncomesStatistics': Action<{ payload: { month?: string } }, CommissionStatistics>;
  'wallet/getO2OShopIncomesStatistics': Action<Record<never, never>, SettleStatistic>;
}

export const wallet = createModel({
  namespace: 'wallet',
  state: { status: {}, amount: {} },
  reducers: {
    setStatus: (state, { payload }) => ({ ...state, status: payload }),
    setAmount: (state, { payload }) => ({ ...state, amount: payload }),
  },
  effects: {
    *getWalletAccountStatus() {
      const { payStatus, ...account } = yield* call(getWalletAccountStatus);
      const status = {
        isOpenAccountSuccess: !!account.isOpenAccountSuccess,
        isInitPayPassword: payStatus !== 0,
        bankStatus: !!account.bankStatus,
      };
      yield* put({ type: 'wallet/setStatus', payload: status });
      return status;
    },
    *getWalletAmount() {
      const answer = yield* call(getWalletAmount);
      const usableAmount = Number(answer.usableAmount ?? 0);
      const unsettledAmount = Number(answer.unsettledAmount ?? 0);
      const amount = { usableAmount, unsettledAmount, totalAmount: usableAmount + unsettledAmount };
      yield* put({ type: 'wallet/setAmount', payload: amount });
    },
    *getIncomesStatistics({ payload }) {
      return yield* call(getIncomesStatistics, payload);
    },
    *getO2OShopIncomesStatistics() {
      return yield* call(getO2OShopIncomesStatistics);
    },
  },
  latest: ['getWalletAmount'],
});
