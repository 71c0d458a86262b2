import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type NewsState = Record<never, never>;

export interface NewsActions {
  'news/getNewTypes': Action;
}

export const news = createModel({
  namespace: 'news',
  state: {},
  effects: {
    getNewTypes: notBuilt,
  },
});
