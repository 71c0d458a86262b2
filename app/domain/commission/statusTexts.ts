type Texts = Partial<Record<number, string>>;

/** Order status in the commission lists. */
export const StatusMap: Texts = {
  0: '未支付',
  1: '已支付',
  3: '确认收货',
  [-6]: '已退款',
  [-10]: '已退货',
};

/** Settlement status of commissions and of deductions after a refund (negative). */
export const CommissionStatusMap: Texts = {
  0: '已取消',
  1: '未结算',
  2: '待结算',
  3: '应结算',
  4: '已结算',
  [-1]: '待扣除',
  [-2]: '已扣除',
};

export const getStatusText = (texts: Texts, code: number | undefined) => texts[code ?? Number.NaN] ?? '';

/** Whether a new member has bought enough for the inviter's reward. */
export const rewardStatusMap: Texts = { 0: '未成交', 1: '已成交' };

/** Status of the request that cancels a member reward. For the status of refunds, use `afterSale/texts.ts`. */
export const refundStatusMap: Texts = {
  0: '待审核',
  1: '审核通过',
  [-1]: '审核未通过',
  [-2]: '已取消',
};
