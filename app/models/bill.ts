import { createModel } from 'app/core/store/model';

export type BillState = Record<never, never>;
export type BillActions = Record<never, never>;

export const bill = createModel({
  namespace: 'bill',
  state: {},
});
