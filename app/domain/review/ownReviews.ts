import type { SkuOrder } from 'app/domain/order';
import type { Comment, CommentRow } from 'app/domain/review';

/** Fields of an order line that the review screens need. */
export type ReviewedLine = Pick<
  SkuOrder,
  'id' | 'itemId' | 'itemName' | 'skuImage' | 'skuAttrs' | 'originFee' | 'quantity'
>;

const NO_PARENT = -1;

/** Separates the review of an order line from its replies. Returns undefined if there is no review yet. */
export function findReview(entries: readonly Comment[]): CommentRow | undefined {
  const comment = entries.find(({ parentId }) => parentId === NO_PARENT);
  return comment && { comment, replies: entries.filter((entry) => entry !== comment) };
}
