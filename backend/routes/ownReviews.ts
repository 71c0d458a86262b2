/*
 * Lets buyers see which purchases they have reviewed, write reviews and take back follow-ups. The
 * unit is the order line, not the order: `reviewOf` finds the review of a line, and a line without
 * one is still to be reviewed. `ownLine` and `ordersOf` limit the routes to the purchases of the
 * logged-in person. `shown` and `rowOf` turn stored reviews into what the app displays.
 */
import { OrderStatus } from 'app/records/order';
import type { ReviewRow } from 'app/records/review';
import type { FastifyInstance } from 'fastify';
import {
  anything,
  fields,
  flag,
  idList,
  integer,
  jsonText,
  listOf,
  nonEmptyText,
  oneOf,
  optional,
  record,
  text,
} from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import type { Line, Order } from '../records/ledger/order';
import { skuOrderOf } from '../records/ledger/orderRecord';
import { standingOf } from '../records/ledger/orderStatus';
import { ordersOf, ownLine } from '../records/ledger/ownOrders';
import { writeReview } from '../records/ledger/review';
import { isReviewed, reviewOf } from '../records/ledger/reviewed';
import { isFollowedUp, type Review, TAGS } from '../records/reviews';
import { member } from '../session';

/**
 * A score may be left out; if sent, it must be a whole number from 1 to 5.
 */
const SCORE = optional(oneOf(1, 2, 3, 4, 5));

/** What somebody thinks of the things they bought. */
export function ownReviewCalls(app: FastifyInstance) {
  // Returns a flat list with the review itself first and its replies after it. `rowOf` takes the
  // first element as the comment, so this order must stay. A reply with `belongUserType` 1 means
  // that no further comment can be added.
  const shown = ({ comment, tagIds, replies }: Review) => [
    {
      ...comment,
      canAddComment: !replies.some(({ belongUserType }) => belongUserType === 1),
      commentTags: TAGS.filter(({ id }) => tagIds.includes(id)).map(({ id, name }) => ({
        id,
        tagName: name,
      })),
    },
    ...replies,
  ];

  const rowOf = ({ order, line }: { order: Order; line: Line }): ReviewRow => {
    const review = reviewOf(app.state, line);
    const skuOrder = skuOrderOf(app.state, order, line);
    // A line without a review has nothing to follow up, so `canAddComment` is false here as well.
    if (!review) return { skuOrder, canAddComment: false };
    const [comment, ...replies] = shown(review);
    return { skuOrder, orderCommentWithReply: { comment, replies }, canAddComment: !isFollowedUp(review) };
  };

  app.get('/api/quorvel/comment/order/paging', (request) => {
    const { commented, ...page } = fields(request.query, { ...PAGE, commented: flag });
    const lines = ordersOf(app.state, member(request))
      .filter(({ done }) => !done.deleted)
      .flatMap((order) => {
        // The standing is computed once for the order and then looked up for each of its lines.
        const standing = standingOf(app.state, order);
        // Keeps received lines that stand on their own; those with `belongsTo` are skipped. If the
        // standing has no entry for a line, the comparison fails and the line is left out.
        return order.lines
          .filter(
            ({ id, belongsTo }) => !belongsTo && standing.lines.get(id)?.former === OrderStatus.received,
          )
          .map((line) => ({ order, line }));
      })
      .filter(({ line }) => isReviewed(app.state, line) === commented);
    // The rows are built after the paging, so reviews are looked up in full only for the lines on
    // this page.
    const { data, ...rest } = pageOf(lines, page);
    return { data: data.map(rowOf), ...rest };
  });

  app.get('/api/quorvel/comment/replies', (request) => {
    const { skuOrderId } = fields(request.query, { skuOrderId: integer });
    // A line that hasn't been reviewed gives an empty list, not an error.
    const review = reviewOf(app.state, ownLine(app.state, member(request), skuOrderId).line);
    return review ? shown(review) : [];
  });

  app.post('/api/comment', (request) => {
    const person = member(request);
    // `images` and `extra` arrive as JSON text inside the body, so they are unpacked apart; the
    // context, scores and tags stay together in `opinion`.
    const { skuOrderId, extra, images, ...opinion } = fields(request.body, {
      skuOrderId: integer,
      context: nonEmptyText,
      images: optional(jsonText(listOf(record({ name: anything, url: text })))),
      describe: SCORE,
      express: SCORE,
      service: SCORE,
      tagIds: optional(idList),
      extra: optional(jsonText(record({ anonymous: flag }))),
    });
    const { order, line } = ownLine(app.state, person, skuOrderId);
    // The status of this line counts, not that of the whole order. The check must stay before
    // `writeReview`, which gets no order to check it by.
    if (standingOf(app.state, order).lines.get(line.id)?.former !== OrderStatus.received)
      throw new HttpError(400, '收货后才能评价');
    // Only the URL of each image is kept, and no images means an empty list. Without `extra`,
    // `isAnonymous` is undefined.
    writeReview(app.state, person, line, {
      ...opinion,
      images: images?.map(({ url }) => ({ url })) ?? [],
      isAnonymous: extra?.anonymous,
    });
    return true;
  });

  /** Takes back a follow-up. */
  app.put('/api/buyer/comment/status/update', (request) => {
    const person = member(request);
    const { commentId } = fields(request.body, { commentId: integer, status: oneOf(-1) });
    // Lines without a review become an empty array, which `flatMap` drops, so the list holds
    // reviews only.
    const reviews = ordersOf(app.state, person).flatMap(({ lines }) =>
      lines.flatMap((line) => reviewOf(app.state, line) ?? []),
    );
    // `commentId` is the ID of a reply, not of the review. Because only the reviews of this person
    // are searched, an ID under somebody else's review ends in the 404.
    const review = reviews.find(({ replies }) => replies.some(({ id }) => id === commentId));
    if (!review) throw new HttpError(404, '评价不存在');
    // Replaces the list on the stored review; the review and its other replies stay. Once no reply
    // with `belongUserType` 1 is left, `shown` allows a further comment again.
    review.replies = review.replies.filter(({ id }) => id !== commentId);
    return true;
  });
}
