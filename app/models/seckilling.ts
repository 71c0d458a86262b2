import { createModel } from 'app/core/store/model';

export type SeckillingState = Record<never, never>;

export const seckilling = createModel({
  namespace: 'seckilling',
  state: {},
});
