import { createModel } from 'app/core/store/model';

export type HotSellState = Record<never, never>;

export const hotSell = createModel({
  namespace: 'hotSell',
  state: {},
});
