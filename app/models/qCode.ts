import { createModel } from 'app/core/store/model';

export type QCodeState = Record<never, never>;
export type QCodeActions = Record<never, never>;

export const qCode = createModel({
  namespace: 'qCode',
  state: {},
});
