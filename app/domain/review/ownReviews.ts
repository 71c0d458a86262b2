import type { SkuOrder } from 'app/domain/order';
import type { Comment, CommentRow } from 'app/domain/review';

/** What the screens of a review need to know of the line that it is about. */
export type ReviewedLine = Pick<
  SkuOrder,
  'id' | 'itemId' | 'itemName' | 'skuImage' | 'skuAttrs' | 'originFee' | 'quantity'
>;

const NO_PARENT = -1;

/** The review among everything that was written about a line; nothing while there is none. */
export function findReview(entries: readonly Comment[]): CommentRow | undefined {
  const comment = entries.find(({ parentId }) => parentId === NO_PARENT);
  return comment && { comment, replies: entries.filter((entry) => entry !== comment) };
}
