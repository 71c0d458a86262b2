import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { type FeedbackSubmission, getCatetory, submitFeedback } from 'app/services/feedback';

export interface FeedbackState {
  /** What feedback can be about. */
  categorys: string[];
}

export interface FeedbackActions {
  'feedback/querySuccess': Action<{ payload: Partial<FeedbackState> }>;
  'feedback/getCatetory': Action;
  /** Answers whether the feedback was taken. */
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
