import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Paging } from 'app/domain/paging';
import type { Comment, EvaluationSubmission, ReviewRow } from 'app/domain/review';

export interface OwnReviewsQuery {
  pageNo?: number;
  /** Whether to load reviewed order lines, or those without a review. */
  commented?: boolean;
}

export const getCommentOrderList = ({ pageNo = 1, commented = true }: OwnReviewsQuery) =>
  httpClient
    .get<Paging<ReviewRow>>(url`/api/quorvel/comment/order/paging`)
    .query({ pageSize: 10, pageNo, commented })
    .page();

/** The review of an order line with all follow-ups and replies, as a flat list. */
export const getEvaluationSingle = (skuOrderId: Id) =>
  httpClient.get<Comment[]>(url`/api/quorvel/comment/replies`).query({ skuOrderId }).list();

export const publishEvaluation = (review: EvaluationSubmission) =>
  httpClient.post(url`/api/comment`).type('form').send(review).succeeded();
