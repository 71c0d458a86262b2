import { sameId } from 'app/core/id';
import type { Comment, CommentRow } from 'app/domain/review';

const FOLLOW_UP = 1;
const OFFICIAL = 2;

/** A review or a follow-up with the shop's replies. */
export interface CommentWithReplies extends Comment {
  replyList: Comment[];
}

const oldestFirst = (one: Comment, other: Comment) => one.createdAt - other.createdAt;

/**
 * Returns a review and its follow-ups, each with the shop's replies, the oldest first. If `hasPursue` is false, leaves
 * out the follow-ups.
 */
export function getCommentsGropuSort({
  comment,
  replies = [],
  hasPursue = true,
}: CommentRow & { hasPursue?: boolean }): CommentWithReplies[] {
  const filterByKind = (kind: number) =>
    replies.filter(({ belongUserType }) => belongUserType === kind).sort(oldestFirst);
  const shopReplies = filterByKind(OFFICIAL);
  return [comment, ...(hasPursue ? filterByKind(FOLLOW_UP) : [])].map((entry) => ({
    ...entry,
    replyList: shopReplies.filter(({ parentId }) => sameId(parentId, entry.id)),
  }));
}
