import { createModel } from 'app/core/store/model';

export type SellerState = Record<never, never>;
export type SellerActions = Record<never, never>;

export const seller = createModel({
  namespace: 'seller',
  state: {},
});
