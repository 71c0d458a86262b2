import { sameId } from 'app/core/id';
import type { Comment, CommentRow } from 'app/domain/review';

const FOLLOW_UP = 1;
const OFFICIAL = 2;

/** A review or follow-up with what the shop answered to it. */
export interface CommentWithReplies extends Comment {
  replyList: Comment[];
}

const oldestFirst = (one: Comment, other: Comment) => one.createdAt - other.createdAt;

/** A review with its follow-ups and answers, in the order in which they are read. */
export function getCommentsGropuSort({
  comment,
  replies = [],
  hasPursue = true,
}: CommentRow & { hasPursue?: boolean }): CommentWithReplies[] {
  const filterByKind = (kind: number) =>
    replies.filter(({ belongUserType }) => belongUserType === kind).sort(oldestFirst);
  const answers = filterByKind(OFFICIAL);
  return [comment, ...(hasPursue ? filterByKind(FOLLOW_UP) : [])].map((entry) => ({
    ...entry,
    replyList: answers.filter(({ parentId }) => sameId(parentId, entry.id)),
  }));
}
