/*
 * Lets buyers list their received order lines by whether they are reviewed, read a review with its
 * replies, write a review and delete a follow-up. Orders are looked up through the current user,
 * and each line leads to its review through findReview. Reading endpoints share one layout, built
 * by shown; writing goes through writeReview, while the deletion edits the review's replies
 * directly.
 */
import { OrderStatus } from 'app/domain/order';
import type { ReviewRow } from 'app/domain/review';
import type { FastifyInstance } from 'fastify';
import { hasFollowUp, REVIEW_TAGS, type Review } from '../domain/catalog/reviews';
import { findBuyerLine, getBuyerOrders } from '../domain/orders/findOrders';
import { findReview, isReviewed } from '../domain/orders/findReview';
import type { Order, OrderLine } from '../domain/orders/order';
import { toSkuOrder } from '../domain/orders/orderDetail';
import { getOrderStatus } from '../domain/orders/orderStatus';
import { writeReview } from '../domain/orders/writeReview';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import {
  anything,
  flag,
  idList,
  integer,
  jsonText,
  listOf,
  nonEmptyText,
  objectOf,
  oneOf,
  optional,
  parseFields,
  text,
} from '../parseFields';
import { requireUser } from '../session';

const SCORE = optional(oneOf(1, 2, 3, 4, 5));

/** The user's reviews of items that they have bought. */
export function buyerReviewRoutes(app: FastifyInstance) {
  // Gives a flat list with the review itself first and its replies after it. rowOf relies on that
  // order when it splits the list again.
  const shown = ({ comment, tagIds, replies }: Review) => [
    {
      ...comment,
      canAddComment: !replies.some(({ belongUserType }) => belongUserType === 1),
      commentTags: REVIEW_TAGS.filter(({ id }) => tagIds.includes(id)).map(({ id, name }) => ({
        id,
        tagName: name,
      })),
    },
    ...replies,
  ];

  const rowOf = ({ order, line }: { order: Order; line: OrderLine }): ReviewRow => {
    const review = findReview(app.state, line);
    const skuOrder = toSkuOrder(app.state, order, line);
    // Without a review there is nothing to follow up, so canAddComment is false here too, not only
    // after a follow-up.
    if (!review) return { skuOrder, canAddComment: false };
    const [comment, ...replies] = shown(review);
    return { skuOrder, orderCommentWithReply: { comment, replies }, canAddComment: !hasFollowUp(review) };
  };

  app.get('/api/quorvel/comment/order/paging', (request) => {
    const { commented, ...page } = parseFields(request.query, { ...PAGE_FIELDS, commented: flag });
    const lines = getBuyerOrders(app.state, requireUser(request))
      .filter(({ timestamps }) => !timestamps.deleted)
      .flatMap((order) => {
        // Worked out once per order, then looked up for each of its lines.
        const status = getOrderStatus(app.state, order);
        return order.lines
          .filter(
            ({ id, parentLineId }) =>
              !parentLineId && status.lines.get(id)?.baseStatus === OrderStatus.received,
          )
          .map((line) => ({ order, line }));
      })
      .filter(({ line }) => isReviewed(app.state, line) === commented);
    // Pages are cut before rowOf runs, so only the lines on the page are turned into rows. The
    // filters must come earlier, or pages would have gaps and the paging data would count the
    // wrong lines.
    const { data, ...rest } = paginate(lines, page);
    return { data: data.map(rowOf), ...rest };
  });

  app.get('/api/quorvel/comment/replies', (request) => {
    const { skuOrderId } = parseFields(request.query, { skuOrderId: integer });
    const review = findReview(app.state, findBuyerLine(app.state, requireUser(request), skuOrderId).line);
    return review ? shown(review) : [];
  });

  app.post('/api/comment', (request) => {
    const person = requireUser(request);
    // images and extra arrive as JSON text inside the body, hence jsonText. What remains in
    // opinion is the text, the scores and the tags.
    const { skuOrderId, extra, images, ...opinion } = parseFields(request.body, {
      skuOrderId: integer,
      context: nonEmptyText,
      images: optional(jsonText(listOf(objectOf({ name: anything, url: text })))),
      describe: SCORE,
      express: SCORE,
      service: SCORE,
      tagIds: optional(idList),
      extra: optional(jsonText(objectOf({ anonymous: flag }))),
    });
    const { order, line } = findBuyerLine(app.state, person, skuOrderId);
    // Checks the status of this one line, not of the whole order, so a received line can be
    // reviewed while others are still on their way.
    if (getOrderStatus(app.state, order).lines.get(line.id)?.baseStatus !== OrderStatus.received)
      throw new HttpError(400, '收货后才能评价');
    writeReview(app.state, person, line, {
      ...opinion,
      images: images?.map(({ url }) => ({ url })) ?? [],
      isAnonymous: extra?.anonymous,
    });
    return true;
  });

  /** Deletes the follow-up to a review. */
  app.put('/api/buyer/comment/status/update', (request) => {
    const person = requireUser(request);
    const { commentId } = parseFields(request.body, { commentId: integer, status: oneOf(-1) });
    // findReview may find nothing for a line; the empty list then makes flatMap drop it.
    const reviews = getBuyerOrders(app.state, person).flatMap(({ lines }) =>
      lines.flatMap((line) => findReview(app.state, line) ?? []),
    );
    // Searches replies only, so the id of the review itself gives 404 and the review can't be
    // deleted this way. The search covers this user's orders alone.
    const review = reviews.find(({ replies }) => replies.some(({ id }) => id === commentId));
    if (!review) throw new HttpError(404, '评价不存在');
    // If this was the only reply with belongUserType 1, shown reports canAddComment as true again.
    review.replies = review.replies.filter(({ id }) => id !== commentId);
    return true;
  });
}
