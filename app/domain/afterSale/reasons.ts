import type { RefundKind } from 'app/domain/afterSale';

export interface RefundReason {
  value: number;
  name: string;
}

/**
 * Code of the reason "评价返现": the buyer has written a review and asks for the cash back that the shop promised for it.
 */
export const REVIEW_CASH_BACK = 16;

const reasons: Record<RefundKind, RefundReason[]> = {
  1: [
    { value: 1, name: '7天无理由' },
    { value: 2, name: '不想要了' },
    { value: 5, name: '其他' },
  ],
  2: [
    { value: 15, name: '退差价' },
    { value: 8, name: '活动返现' },
    { value: REVIEW_CASH_BACK, name: '评价返现' },
    { value: 5, name: '其他' },
  ],
  3: [
    { value: 3, name: '商品描述不符' },
    { value: 4, name: '质量问题' },
    { value: 9, name: '卖家发错货' },
    { value: 14, name: '发票问题' },
    { value: 1, name: '7天无理由' },
    { value: 5, name: '其他' },
  ],
};

/** The reasons that a buyer can choose. Cash back for a review is offered only if the shop promised it. */
export const getRefundReasons = (kind: RefundKind, { hasCashBack = false } = {}) =>
  reasons[kind].filter(({ value }) => hasCashBack || value !== REVIEW_CASH_BACK);
