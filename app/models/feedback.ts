import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { type FeedbackSubmission, getCatetory, submitFeedback } from 'app/services/feedback';

export interface FeedbackState {
  /** Topics that the user can choose from. */
  categorys: string[];
}

export interface FeedbackActions {
  'feedback/querySuccess': Action<{ payload: Partial<FeedbackState> }>;
  'feedback/getCatetory': Action;
  /** Resolves to whether the server accepted the feedback. */
  'feedback/submitFeedback': Action<{ payload: { info: FeedbackSubmission } }, boolean>;
}

export const feedback = createModel({
  namespace: 'feedback',
  state: { categorys: [] },
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getCatetory() {
      const categorys = yield* call(getCatetory);
      yield* put({ type: 'feedback/querySuccess', payload: { categorys } });
    },
    submitFeedback: ({ payload: { info } }) => call(submitFeedback, info),
  },
  retryUntilLoaded: ['getCatetory'],
});
