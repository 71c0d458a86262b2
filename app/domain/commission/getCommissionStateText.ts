/** Settlement status of a commission. For lists that also contain deductions, use `CommissionStatusMap`. */
export const commissionStatusMap: Partial<Record<number, string>> = {
  1: '未结算',
  2: '待结算',
  3: '应结算',
  4: '已结算',
};

interface CommissionLine {
  /** Type of the order. 2: VIP order without commission, 99: shows no status. */
  type?: number | string;
  skuOrder?: { commissionRate?: number; commissionStatus?: number };
}

export function getCommissionStateText({ type, skuOrder = {} }: CommissionLine): string {
  if (Number(type) === 2) return 'vip订单 无佣金';
  if (Number(type) === 99) return '';
  if (skuOrder.commissionRate === 0) return '该商品未设置佣金';
  return commissionStatusMap[skuOrder.commissionStatus ?? 0] ?? '';
}
