import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { WalletAmount, WalletStatus } from 'app/records/wallet';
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
  },
  latest: ['getWalletAmount'],
});
