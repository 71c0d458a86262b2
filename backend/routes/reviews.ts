/*
 * Answers questions about an item's reviews: a filtered page of them, summary figures, the best
 * one and the tags they carry. The routes share no state of their own; each takes the reviews from
 * reviewsOf and computes its answer from that array during the request. They only read, so none of
 * them may reorder or change what reviewsOf returns.
 */
import type { FastifyInstance } from 'fastify';
import { fields, flag, integer, oneOf, optional } from '../fields';
import { PAGE, pageOf } from '../paging';
import { isFollowedUp, reviewsOf, TAGS } from '../records/reviews';

interface ById {
  Params: { id: string };
}

export function reviewCalls(app: FastifyInstance) {
  app.get<ById>('/api/comment/item/:id', (request) => {
    // The rest object page still holds hidden and sortBy next to the paging fields, and pageOf
    // receives them all.
    const { hasDisplay, hasPursue, tagId, ...page } = fields(request.query, {
      ...PAGE,
      hidden: oneOf(0),
      sortBy: oneOf('index'),
      hasDisplay: optional(flag),
      hasPursue: optional(flag),
      tagId: optional(integer),
    });
    // The conditions add up, and one that is missing, false or 0 does not filter.
    const matching = reviewsOf(app.state, integer(request.params.id, 'id')).filter(
      (review) =>
        (!hasDisplay || review.comment.images.length > 0) &&
        (!hasPursue || isFollowedUp(review)) &&
        (!tagId || review.tagIds.includes(tagId)),
    );
    return pageOf(matching, page);
  });

  app.get<ById>('/api/comment/summary/detail/:id', (request) => {
    fields(request.query, { hidden: oneOf(0) });
    const reviews = reviewsOf(app.state, integer(request.params.id, 'id'));
    const points = reviews.reduce((sum, { comment }) => sum + comment.describe, 0);
    // Without reviews, the && yields 0, and spreading 0 adds no key, so describe is left out
    // instead of being NaN. Points of 5 and 4 give 4.5.
    return {
      count: reviews.length,
      displayCount: reviews.filter(({ comment }) => comment.images.length).length,
      pursueCount: reviews.filter(isFollowedUp).length,
      ...(reviews.length && { describe: points / reviews.length }),
    };
  });

  app.get('/api/quorvel/comment/best', (request) => {
    const reviews = reviewsOf(app.state, fields(request.query, { itemId: integer }).itemId);
    // One image weighs as much as 100 characters: two images with 30 characters score 230 and beat
    // a text of 200 without images.
    const worth = ({ comment }: (typeof reviews)[number]) =>
      comment.images.length * 100 + comment.context.length;
    // sort works in place, hence the copy. On a tie the earlier review wins, since the sort is
    // stable.
    const [best] = [...reviews].sort((a, b) => worth(b) - worth(a));
    return best ? { comment: best.comment } : {};
  });

  app.get('/api/tags/limit', (request) => {
    const asked = fields(request.query, { itemId: integer, positiveMax: integer, negativeMax: integer });
    const reviews = reviewsOf(app.state, asked.itemId);
    const counted = TAGS.map((tag) => ({
      ...tag,
      count: reviews.filter(({ tagIds }) => tagIds.includes(tag.id)).length,
    }));
    // Takes the first matching tags in the order of TAGS, not the most frequent ones, and skips
    // tags without reviews. With counts of 0, 3, 1 and 5 and a limit of 2, the tags with 3 and 1
    // remain.
    const some = (positive: boolean, most: number) =>
      counted.filter((tag) => tag.positive === positive && tag.count).slice(0, most);
    return [...some(true, asked.positiveMax), ...some(false, asked.negativeMax)];
  });
}
