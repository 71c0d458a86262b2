import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type ArbitrageState = Record<never, never>;

export interface ArbitrageActions {
  'arbitrage/resetGift': Action;
  'arbitrage/getGradeMap': Action;
}

export const arbitrage = createModel({
  namespace: 'arbitrage',
  state: {},
  effects: {
    resetGift: notBuilt,
    getGradeMap: notBuilt,
  },
});
