import { formatPrice, yuanToFen } from 'app/core/format/money';
import { numberRule, priceRule } from 'app/core/rules';
import type { RefundKind, RefundPreview } from 'app/domain/afterSale';
import type { RefundReason } from './reasons';

/** How much is to go back, as it stands in the form. */
export interface RefundAmount {
  quantity: string;
  /** In yuan. */
  amount: string;
  /** The most that so many pieces give back, in yuan. */
  maxAmount: string;
}

type Limits = Pick<RefundPreview, 'maxCanRefundFee' | 'maxRefundQuantity'>;

/** All that can go back. */
export function getFullRefund({ maxCanRefundFee, maxRefundQuantity }: Limits): RefundAmount {
  const maxAmount = formatPrice(maxCanRefundFee);
  return { quantity: String(maxRefundQuantity ?? ''), amount: maxAmount, maxAmount };
}

/** Other pieces give back another amount, which takes the place of the one that was typed. */
export function withQuantity(refund: RefundAmount, quantity: string, limits: Limits): RefundAmount {
  if (!Number(quantity)) return { ...refund, quantity };
  const maxAmount = formatPrice((limits.maxCanRefundFee * Number(quantity)) / limits.maxRefundQuantity);
  return maxAmount === refund.maxAmount
    ? { ...refund, quantity }
    : { quantity, amount: maxAmount, maxAmount };
}

/** A quantity as it is typed: the field may be empty on the way to another one. */
export function withTypedQuantity(refund: RefundAmount, typed: string, limits: Limits): RefundAmount {
  const digits = typed.match(/^\d+/)?.[0];
  if (typed !== '' && digits === undefined) return refund;
  const allowedQuantity = Math.min(Number(digits), limits.maxRefundQuantity);
  return withQuantity(refund, allowedQuantity > 0 ? String(allowedQuantity) : typed, limits);
}

/** An amount as it is typed, never above the most; anything else than an amount isn't taken. */
export function withTypedAmount(refund: RefundAmount, typed: string): RefundAmount {
  if (typed !== '' && !priceRule.test(typed)) return refund;
  return { ...refund, amount: Number(typed) > Number(refund.maxAmount) ? refund.maxAmount : typed };
}

interface RefundInput {
  kind: RefundKind;
  quantity: string;
  /** In yuan. */
  amount: string;
  reason?: RefundReason;
}

/** What is missing before the request can be sent. One before shipping is for all that was paid. */
export function validateRefund({ kind, quantity, amount, reason }: RefundInput) {
  if (!reason) return '请选择原因';
  if (kind !== '1' && !yuanToFen(amount)) return '退款金额为大于0的数字,请输入退款金额';
  if (kind === '3' && !(numberRule.test(quantity) && Number(quantity))) return '请输入退货数量';
  return undefined;
}
