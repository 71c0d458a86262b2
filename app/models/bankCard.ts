import { createModel } from 'app/core/store/model';

export type BankCardState = Record<never, never>;
export type BankCardActions = Record<never, never>;

export const bankCard = createModel({
  namespace: 'bankCard',
  state: {},
});
