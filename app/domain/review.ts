import type { Id } from 'app/core/id';
import type { SkuAttribute } from './item';
import type { SkuOrder } from './order';

/** A review, the buyer's follow-up or an official reply. */
export interface Comment {
  id: number;
  parentId?: number;
  /** Among replies: 1 the buyer's follow-up, 2 an official reply. */
  belongUserType?: number;
  createdAt: number;
  userName: string;
  userAvatar?: string;
  describe?: number;
  express?: number;
  service?: number;
  context: string;
  images?: { url: string }[];
  skuAttrs?: SkuAttribute[];
  /** `days` after the purchase a follow-up was written. */
  extra?: { anonymous?: string; days?: number };
  /** Whose official reply it is. */
  shopName?: string;
  /** Of a review: what its writer ticked, and whether a follow-up may come. */
  commentTags?: { id: number; tagName: string }[];
  canAddComment?: boolean;
}

export interface CommentRow {
  comment: Comment;
  replies: Comment[];
}

export interface CommentSummary {
  count?: number;
  displayCount?: number;
  pursueCount?: number;
  describe?: number;
}

export interface CommentTag {
  id: number;
  name: string;
  count: number;
  positive: boolean;
}

/** The reviews asked for; further fields, such as `tagId`, filter them. */
export interface CommentsQuery {
  itemId: Id;
  /** Rows already shown: the answer's rows follow them. */
  oldList?: CommentRow[];
  pageNo?: number;
  pageSize?: number;
  tagId?: Id;
  hasDisplay?: boolean;
  hasPursue?: boolean;
}

/** A line that somebody bought, with what they wrote about it. */
export interface ReviewRow {
  skuOrder: SkuOrder;
  orderCommentWithReply?: CommentRow;
  /** A follow-up can still be written. */
  canAddComment: boolean;
}

/** A new review; of a follow-up only what is written and its pictures. */
export interface EvaluationSubmission {
  skuOrderId: Id;
  context: string;
  /** JSON of pictures, each with a name and its address. */
  images?: string;
  describe?: number;
  express?: number;
  service?: number;
  /** Joined by commas. */
  tagIds?: string;
  /** JSON that says whether it is anonymous. */
  extra?: string;
}
