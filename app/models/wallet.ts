import { createModel } from 'app/core/store/model';

export type WalletState = Record<never, never>;
export type WalletActions = Record<never, never>;

export const wallet = createModel({
  namespace: 'wallet',
  state: {},
});
