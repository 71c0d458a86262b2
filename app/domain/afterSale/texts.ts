/** Status texts of refund requests. */
export const refundStatusMap: Partial<Record<number, string>> = {
  1: '申请退款',
  2: '退款审核通过',
  3: '申请退货',
  4: '退货审核通过',
  5: '买家已退货',
  6: '货已退回',
  7: '已退款',
  8: '曜岑审核通过',
  9: '曜岑通过',
  [-1]: '取消申请',
  [-2]: '退款审核未通过',
  [-3]: '卖家拒绝退货',
  [-4]: '退货审核未通过',
  [-5]: '曜岑审核未通过',
  [-6]: '曜岑拒绝',
  [-7]: '曜岑财务拒绝退款',
};

/** Texts of the refund reasons. Some have two codes. */
export const refundResonMap: Partial<Record<number, string>> = {
  1: '7天无理由',
  2: '不想要了',
  3: '商品描述不符',
  4: '质量问题',
  5: '其他',
  8: '满返活动返现',
  9: '卖家发错货',
  10: '卖家发错货',
  11: '发票问题',
  12: '退差价',
  13: '活动返现',
  14: '发票问题',
  15: '退差价',
  16: '评价返现',
};

/** Texts of the refund types (`AfterSale.type`). */
export const refundTypeTexts = { 1: '售前退款', 2: '售后仅退款', 3: '售后退货退款' };
