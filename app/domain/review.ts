import type { Id } from 'app/core/id';
import type { SkuAttribute } from './item';
import type { SkuOrder } from './order';

/** A review, a follow-up by the buyer, or an official reply. */
export interface Comment {
  id: number;
  parentId?: number;
  /** Only for replies. 1: follow-up by the buyer, 2: official reply */
  belongUserType?: number;
  createdAt: number;
  userName: string;
  userAvatar?: string;
  /** Ratings from 1 to 5, for the goods, the delivery and the service. */
  describe?: number;
  express?: number;
  service?: number;
  context: string;
  images?: { url: string }[];
  skuAttrs?: SkuAttribute[];
  /** `days`: number of days between purchase and follow-up. */
  extra?: { anonymous?: string; days?: number };
  /** Name of the shop that wrote an official reply. */
  shopName?: string;
  /** Tags that the buyer has selected. */
  commentTags?: { id: number; tagName: string }[];
  /** The buyer can still write a follow-up. */
  canAddComment?: boolean;
}

export interface CommentRow {
  comment: Comment;
  replies: Comment[];
}

export interface CommentSummary {
  /** Number of all reviews, of those with images, and of those with follow-ups. */
  count?: number;
  displayCount?: number;
  pursueCount?: number;
  /** Average rating of the goods, from 1 to 5. */
  describe?: number;
}

export interface CommentTag {
  id: number;
  name: string;
  count: number;
  positive: boolean;
}

/** Request for the reviews of an item. Further fields, such as `tagId`, filter them. */
export interface CommentsQuery {
  itemId: Id;
  /** Rows that are already loaded. The new page is added to them. */
  oldList?: CommentRow[];
  pageNo?: number;
  pageSize?: number;
  tagId?: Id;
  hasDisplay?: boolean;
  hasPursue?: boolean;
}

/** An order line of the user, with its review if there is one. */
export interface ReviewRow {
  skuOrder: SkuOrder;
  orderCommentWithReply?: CommentRow;
  /** The user can still write a follow-up. */
  canAddComment: boolean;
}

/** A new review. Follow-ups contain only text and images. */
export interface EvaluationSubmission {
  skuOrderId: Id;
  context: string;
  /** JSON array of images with `name` and `url`. */
  images?: string;
  describe?: number;
  express?: number;
  service?: number;
  /** Tag IDs, joined by commas. */
  tagIds?: string;
  /** JSON object with the flag `anonymous`. */
  extra?: string;
}
