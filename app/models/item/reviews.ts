import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import { trackLatestRun } from 'app/core/store/responseOrder';
import type { Paging } from 'app/domain/paging';
import type { CommentRow, CommentsQuery } from 'app/domain/review';
import * as service from 'app/services/item';
import { storeItem } from './currentItem';

export interface ReviewActions {
  'item/getCommentsInfo': Action<{ payload: { itemId: Id } }>;
  'item/getCommentsTagsList': Action<{ payload: { itemId: Id } }>;
  'item/getCommentsList': Action<{ payload: CommentsQuery }, Paging<CommentRow>>;
}

export const reviewEffects: EffectsOf<ReviewActions> = {
  *getCommentsInfo({ payload: { itemId } }) {
    yield* storeItem(itemId, { commentsInfo: yield* call(service.getCommentsInfo, itemId) });
  },
  *getCommentsTagsList({ payload: { itemId } }) {
    yield* storeItem(itemId, { commentsTagsList: yield* call(service.getCommentsTags, itemId) });
  },
  *getCommentsList({ payload }) {
    const isNewest = trackLatestRun(`item/getCommentsList ${payload.itemId}`);
    const commentsList = yield* call(service.getCommentsList, payload);
    if (isNewest()) yield* storeItem(payload.itemId, { commentsList });
    return commentsList;
  },
};
