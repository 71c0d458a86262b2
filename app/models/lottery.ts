import { createModel } from 'app/core/store/model';

export type LotteryState = Record<never, never>;
export type LotteryActions = Record<never, never>;

export const lottery = createModel({
  namespace: 'lottery',
  state: {},
});
