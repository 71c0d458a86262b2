import { createModel } from 'app/core/store/model';

export type WalletState = Record<never, never>;

export const wallet = createModel({
  namespace: 'wallet',
  state: {},
});
