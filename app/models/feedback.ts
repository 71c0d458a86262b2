import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type FeedbackState = Record<never, never>;

export interface FeedbackActions {
  'feedback/getCatetory': Action;
}

export const feedback = createModel({
  namespace: 'feedback',
  state: {},
  effects: {
    getCatetory: notBuilt,
  },
});
