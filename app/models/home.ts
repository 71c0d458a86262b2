import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type HomeState = Record<never, never>;

export interface HomeActions {
  'home/refresh': Action;
  'home/refreshForce': Action;
}

export const home = createModel({
  namespace: 'home',
  state: {},
  effects: {
    refresh: notBuilt,
    refreshForce: notBuilt,
  },
});
