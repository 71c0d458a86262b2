import { createModel } from 'app/core/store/model';

export type SeckillingState = Record<never, never>;
export type SeckillingActions = Record<never, never>;

export const seckilling = createModel({
  namespace: 'seckilling',
  state: {},
});
