import type { Fen } from 'app/core/format/money';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { trackLatestRun } from 'app/core/store/responseOrder';
import type { CommissionStatistics } from 'app/domain/commission';
import type { SettleStatistic } from 'app/domain/shopIncome';
import type { PasswordCheck, Payout, WalletAmount, WalletStatus } from 'app/domain/wallet';
import { getIncomesStatistics, getO2OShopIncomesStatistics } from 'app/services/income';
import * as service from 'app/services/wallet';

export interface WalletState {
  /** State of the wallet and its balance. Both are empty until they have loaded. */
  status: Partial<WalletStatus>;
  amount: Partial<WalletAmount>;
}

export interface WalletActions {
  'wallet/setStatus': Action<{ payload: WalletStatus }>;
  'wallet/setAmount': Action<{ payload: WalletState['amount'] }>;
  'wallet/getWalletAccountStatus': Action<Record<never, never>, WalletStatus>;
  'wallet/getWalletAmount': Action;
  'wallet/checkPaymentPassword': Action<{ password: string }, PasswordCheck>;
  /** Pays an amount to the user's bank card. */
  'wallet/withdrawal': Action<{ amount: Fen }, Payout>;
  /** Income of a settled month, in the form "YYYY-MM". If `month` is omitted, the current income is loaded. */
  'wallet/getIncomesStatistics': Action<{ payload: { month?: string } }, CommissionStatistics>;
  'wallet/getO2OShopIncomesStatistics': Action<Record<never, never>, SettleStatistic>;
}

const CORRECT_PASSWORD_CODE = 200;
const PAID_CODES = [20, 200];

export const wallet = createModel({
  namespace: 'wallet',
  state: { status: {}, amount: {} },
  reducers: {
    setStatus: (state, { payload }) => ({ ...state, status: payload }),
    setAmount: (state, { payload }) => ({ ...state, amount: payload }),
  },
  effects: {
    *getWalletAccountStatus() {
      const isNewest = trackLatestRun('wallet/status');
      const { payStatus, ...account } = yield* call(service.getWalletAccountStatus);
      const status = {
        isOpenAccountSuccess: !!account.isOpenAccountSuccess,
        isInitPayPassword: payStatus !== 0,
        bankStatus: !!account.bankStatus,
      };
      if (isNewest()) yield* put({ type: 'wallet/setStatus', payload: status });
      return status;
    },
    *getWalletAmount() {
      const response = yield* call(service.getWalletAmount);
      const usableAmount = Number(response.usableAmount ?? 0);
      const unsettledAmount = Number(response.unsettledAmount ?? 0);
      const amount = { usableAmount, unsettledAmount, totalAmount: usableAmount + unsettledAmount };
      yield* put({ type: 'wallet/setAmount', payload: amount });
    },
    *checkPaymentPassword({ password }) {
      const { code, message = '' } = yield* call(service.checkPaymentPassword, password);
      return { isCorrect: Number(code) === CORRECT_PASSWORD_CODE, message };
    },
    *withdrawal({ amount }) {
      try {
        const { code, message } = yield* call(service.withdrawal, amount);
        return { isPaid: PAID_CODES.includes(Number(code)), message };
      } finally {
        // Remove the old balance immediately. Otherwise users could think that nothing was paid out, and withdraw
        // again.
        yield* put({ type: 'wallet/setAmount', payload: {} });
        yield* put({ type: 'wallet/getWalletAmount' });
      }
    },
    getIncomesStatistics: ({ payload }) => call(getIncomesStatistics, payload),
    getO2OShopIncomesStatistics: () => call(getO2OShopIncomesStatistics),
  },
  latest: ['getWalletAmount'],
  leading: ['checkPaymentPassword', 'withdrawal'],
});
