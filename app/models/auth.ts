import { recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { RealNameForm, WalletAccount } from 'app/domain/wallet';
import { getRealNameState } from 'app/domain/wallet/realName';
import { getRealNameAuthState, submitRealNameAuthInfo } from 'app/services/walletAccount';

export type AuthState = Record<never, never>;

/** Identity data is sensitive, so it is returned to the screen and never stored in the state. */
export interface AuthActions {
  'auth/getRealNameAuthState': Action<Record<never, never>, WalletAccount>;
  'auth/submitRealNameAuthInfo': Action<{ payload: RealNameForm }>;
}

const emptyAccount: WalletAccount = {
  quorvelWalletAccount: {},
  quorvelWalletAccountIndividual: {},
  quorvelWalletImageList: [],
};

export const auth = createModel({
  namespace: 'auth',
  state: {},
  effects: {
    *getRealNameAuthState() {
      const account = yield* call(getRealNameAuthState);
      return { ...emptyAccount, ...account };
    },
    *submitRealNameAuthInfo({ payload }) {
      yield* call(
        recoverFromServer,
        () => submitRealNameAuthInfo(payload),
        async () => !getRealNameState({ ...emptyAccount, ...(await getRealNameAuthState()) }).isEditable,
      );
    },
  },
  leading: ['submitRealNameAuthInfo'],
});
