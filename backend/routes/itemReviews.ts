/*
 * Serves the reviews of an item as a filtered page, a summary, a single best review and a list of
 * tags with counts. Each route starts from `getItemReviews` and computes its figures on request.
 * The summary counts pictures and follow-ups by the same tests as the page's filters, so the two
 * agree.
 */
import type { FastifyInstance } from 'fastify';
import { getItemReviews, hasFollowUp, REVIEW_TAGS } from '../domain/catalog/reviews';
import { PAGE_FIELDS, paginate } from '../pagination';
import { flag, integer, oneOf, optional, parseFields } from '../parseFields';

interface ById {
  Params: { id: string };
}

export function itemReviewRoutes(app: FastifyInstance) {
  app.get<ById>('/api/comment/item/:id', (request) => {
    const { hasDisplay, hasPursue, tagId, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      hidden: oneOf(0),
      sortBy: oneOf('index'),
      hasDisplay: optional(flag),
      hasPursue: optional(flag),
      tagId: optional(integer),
    });
    // A filter that is absent or false lets every review pass, as does a `tagId` of 0.
    const matching = getItemReviews(app.state, integer(request.params.id, 'id')).filter(
      (review) =>
        (!hasDisplay || review.comment.images.length > 0) &&
        (!hasPursue || hasFollowUp(review)) &&
        (!tagId || review.tagIds.includes(tagId)),
    );
    return paginate(matching, page);
  });

  app.get<ById>('/api/comment/summary/detail/:id', (request) => {
    parseFields(request.query, { hidden: oneOf(0) });
    const reviews = getItemReviews(app.state, integer(request.params.id, 'id'));
    const points = reviews.reduce((sum, { comment }) => sum + comment.describe, 0);
    // Without reviews, `describe` is left out: spreading 0 adds nothing and the division by zero
    // is avoided. Ratings of 5 and 4 give 4.5.
    return {
      count: reviews.length,
      displayCount: reviews.filter(({ comment }) => comment.images.length).length,
      pursueCount: reviews.filter(hasFollowUp).length,
      ...(reviews.length && { describe: points / reviews.length }),
    };
  });

  app.get('/api/quorvel/comment/best', (request) => {
    const reviews = getItemReviews(app.state, parseFields(request.query, { itemId: integer }).itemId);
    // A picture weighs as much as 100 characters: two pictures with 30 characters (230) beat a
    // plain text of 200.
    const worth = ({ comment }: (typeof reviews)[number]) =>
      comment.images.length * 100 + comment.context.length;
    // Sorts a copy, because `sort` would reorder the array that `getItemReviews` returned.
    const [best] = [...reviews].sort((a, b) => worth(b) - worth(a));
    return best ? { comment: best.comment } : {};
  });

  app.get('/api/tags/limit', (request) => {
    const query = parseFields(request.query, { itemId: integer, positiveMax: integer, negativeMax: integer });
    const reviews = getItemReviews(app.state, query.itemId);
    const counted = REVIEW_TAGS.map((tag) => ({
      ...tag,
      count: reviews.filter(({ tagIds }) => tagIds.includes(tag.id)).length,
    }));
    // Unused tags are dropped before the cut, so they take up none of the `max` places. The order
    // of `REVIEW_TAGS` is kept, not the order by count.
    const some = (positive: boolean, max: number) =>
      counted.filter((tag) => tag.positive === positive && tag.count).slice(0, max);
    return [...some(true, query.positiveMax), ...some(false, query.negativeMax)];
  });
}
