import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { findSku } from '../catalog/catalog';
import { type Comment, getItemReviews, hasFollowUp } from '../catalog/reviews';
import { DAY } from '../seededRandom';
import { findReview } from './findReview';
import type { OrderLine } from './order';

export interface ReviewInput {
  context: string;
  images: { url: string }[];
  describe?: number;
  express?: number;
  service?: number;
  tagIds?: number[];
  isAnonymous?: boolean;
}

const REVIEW_IDS = 40_000_001;

/** Adds the buyer's review of a line or, if there is one, a follow-up to it. Each can be written once. */
export function writeReview(
  state: BackendState,
  person: Person,
  line: OrderLine,
  opinion: ReviewInput,
): Comment {
  const { goods, sku } = findSku(state.catalog, line.skuId);
  const reviews = getItemReviews(state, goods.item.id);
  const first = findReview(state, line);
  if (first && hasFollowUp(first)) throw new HttpError(400, '您已评价过该商品');
  const now = state.now();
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
  if (first) first.replies.push(comment);
  else reviews.unshift({ comment, replies: [], tagIds: opinion.tagIds ?? [], lineId: line.id });
  return comment;
}

/** Adds the shop's reply to the newest comment of the buyer. */
export function replyToReview(state: BackendState, line: OrderLine, context: string) {
  const review = findReview(state, line);
  if (!review) throw new HttpError(404, `the buyer hasn't reviewed order line ${line.id}`);
  const { comment, replies } = review;
  const newestComment = replies.findLast(({ belongUserType }) => belongUserType === 1) ?? comment;
  const { shopName } = findSku(state.catalog, line.skuId).goods.item;
  replies.push({
    ...comment,
    id: comment.id * 10 + replies.length,
    parentId: newestComment.id,
    belongUserType: 2,
    createdAt: state.now(),
    userName: shopName,
    shopName,
    context,
    images: [],
  });
}
