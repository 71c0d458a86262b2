/*
 * Adds the buyer's words about a bought line, and the shop's answers, to the reviews of the goods.
 * A review keeps the first comment apart and collects the rest in `replies`, where
 * `belongUserType` tells the buyer (1) from the shop (2). Both functions look the review up by its
 * line, so buying the same goods twice allows two reviews.
 */
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { skuById } from '../catalogue';
import type { Person } from '../people';
import { type Comment, isFollowedUp, reviewsOf } from '../reviews';
import { DAY } from '../seeded';
import type { Line } from './order';
import { reviewOf } from './reviewed';

export interface Opinion {
  context: string;
  images: { url: string }[];
  describe?: number;
  express?: number;
  service?: number;
  tagIds?: number[];
  isAnonymous?: boolean;
}

const REVIEW_IDS = 40_000_001;

/** The first words about a line are its review, the next ones a follow-up; there is one of each. */
export function writeReview(state: MallState, person: Person, line: Line, opinion: Opinion): Comment {
  const { goods, sku } = skuById(state.catalogue, line.skuId);
  const reviews = reviewsOf(state, goods.item.id);
  const first = reviewOf(state, line);
  if (first && isFollowedUp(first)) throw new HttpError(400, '您已评价过该商品');
  const now = state.now();
  // A score left out counts as 5, in a follow-up too.
  const { context, images, describe = 5, express = 5, service = 5, isAnonymous } = opinion;
  const comment: Comment = {
    id: REVIEW_IDS + line.id * 2 + (first ? 1 : 0),
    parentId: first?.comment.id ?? -1,
    belongUserType: 1,
    createdAt: now,
    userName: isAnonymous ? '匿名用户' : person.nickname || person.username,
    userAvatar: isAnonymous ? '' : person.avatar,
    describe,
    express,
    service,
    context,
    images,
    skuAttrs: sku.attrs,
    extra: {
      anonymous: String(Boolean(isAnonymous)),
      ...(first && { days: Math.floor((now - first.comment.createdAt) / DAY) }),
    },
  };
  // New reviews go to the front. Tags are taken from the first words only.
  if (first) first.replies.push(comment);
  else reviews.unshift({ comment, replies: [], tagIds: opinion.tagIds ?? [], lineId: line.id });
  return comment;
}

/** The shop answers to the buyer's newest words about a line. */
export function answerReview(state: MallState, line: Line, context: string) {
  const review = reviewOf(state, line);
  if (!review) throw new HttpError(404, `no review of line ${line.id}`);
  const { comment, replies } = review;
  // Without a follow-up the answer hangs on the review itself.
  const asked = replies.findLast(({ belongUserType }) => belongUserType === 1) ?? comment;
  const { shopName } = skuById(state.catalogue, line.skuId).goods.item;
  // The answer starts as a copy of the first comment, so scores and SKU attributes carry over, and
  // whatever differs must be set after the spread. The length is read before the push: with one
  // reply there, 40000015 leads to 400000151.
  replies.push({
    ...comment,
    id: comment.id * 10 + replies.length,
    parentId: asked.id,
    belongUserType: 2,
    createdAt: state.now(),
    userName: shopName,
    shopName,
    context,
    images: [],
  });
}
