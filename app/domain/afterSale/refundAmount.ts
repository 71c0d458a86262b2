import { formatPrice, yuanToFen } from 'app/core/format/money';
import { numberRule, priceRule } from 'app/core/regexRules';
import type { RefundKind, RefundPreview } from 'app/domain/afterSale';
import type { RefundReason } from './reasons';

/** Input of the refund form. `quantity` may be empty while the user is typing. */
export interface RefundAmount {
  quantity: string;
  /** In yuan. */
  amount: string;
  /** The highest refund for this quantity, in yuan. */
  maxAmount: string;
}

type Limits = Pick<RefundPreview, 'maxCanRefundFee' | 'maxRefundQuantity'>;

/** Initial input of the form: all pieces and the full amount. */
export function getFullRefund({ maxCanRefundFee, maxRefundQuantity }: Limits): RefundAmount {
  const maxAmount = formatPrice(maxCanRefundFee);
  return { quantity: String(maxRefundQuantity ?? ''), amount: maxAmount, maxAmount };
}

/** Changes the quantity. If this changes the highest refund, the typed amount is replaced by it. */
export function withQuantity(refund: RefundAmount, quantity: string, limits: Limits): RefundAmount {
  if (!Number(quantity)) return { ...refund, quantity };
  const maxAmount = formatPrice((limits.maxCanRefundFee * Number(quantity)) / limits.maxRefundQuantity);
  return maxAmount === refund.maxAmount
    ? { ...refund, quantity }
    : { quantity, amount: maxAmount, maxAmount };
}

/**
 * Handles input in the quantity field: caps it at the maximum, ignores text that doesn't start with a digit, and allows
 * an empty field.
 */
export function withTypedQuantity(refund: RefundAmount, typed: string, limits: Limits): RefundAmount {
  const digits = typed.match(/^\d+/)?.[0];
  if (typed !== '' && digits === undefined) return refund;
  const allowedQuantity = Math.min(Number(digits), limits.maxRefundQuantity);
  return withQuantity(refund, allowedQuantity > 0 ? String(allowedQuantity) : typed, limits);
}

/** Handles input in the amount field: caps it at the highest refund, and ignores anything that isn't an amount. */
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

/**
 * Returns what is missing in the form, or undefined. Refunds before shipping always return the full amount, so the form
 * has no amount or quantity.
 */
export function validateRefund({ kind, quantity, amount, reason }: RefundInput) {
  if (!reason) return '请选择原因';
  if (kind !== '1' && !yuanToFen(amount)) return '退款金额为大于0的数字,请输入退款金额';
  if (kind === '3' && !(numberRule.test(quantity) && Number(quantity))) return '请输入退货数量';
  return undefined;
}
