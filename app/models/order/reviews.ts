import { verifyOnServer } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, refreshInBackground } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { Paging } from 'app/domain/paging';
import type { Comment, EvaluationSubmission, ReviewRow } from 'app/domain/review';
import { findReview } from 'app/domain/review/ownReviews';
import { getCommentsTags } from 'app/services/item';
import * as service from 'app/services/review';

export interface OwnReviewActions {
  'order/getCommentOrderList': Action<{ param: service.OwnReviewsQuery }, Paging<ReviewRow>>;
  'order/getEvaluationSingle': Action<{ payload: { orderId: Id } }, Comment[]>;
  'order/getCommentsTagsList': Action<{ payload: { itemId: Id } }>;
  /** Resolves to whether the review was saved. */
  'order/publishEvaluation': Action<{ payload: { params: EvaluationSubmission } }, boolean>;
}

/** Whether the server has saved the review or follow-up. Follow-ups are recognized by their text. */
async function isReviewSaved({ skuOrderId, context, describe }: EvaluationSubmission) {
  const entries = await service.getEvaluationSingle(skuOrderId);
  return describe === undefined ? entries.some((entry) => entry.context === context) : !!findReview(entries);
}

export const ownReviewEffects: EffectsOf<OwnReviewActions> = {
  getCommentOrderList: ({ param }) => call(service.getCommentOrderList, param),

  getEvaluationSingle: ({ payload: { orderId } }) => call(service.getEvaluationSingle, orderId),

  *getCommentsTagsList({ payload: { itemId } }) {
    yield* put({ type: 'order/success', payload: { commentsTagsList: [] } });
    yield* put({
      type: 'order/success',
      payload: { commentsTagsList: yield* call(getCommentsTags, itemId) },
    });
  },

  *publishEvaluation({ payload: { params } }) {
    const isAccepted = yield* call(
      verifyOnServer,
      () => service.publishEvaluation(params),
      () => isReviewSaved(params),
    );
    yield* refreshInBackground({ type: 'order/getOrderCount' });
    return isAccepted;
  },
};
