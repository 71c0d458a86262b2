import { formatPrice, yuanToFen } from 'app/core/format/money';
import { numberRule, priceRule } from 'app/core/rules';
import type { RefundKind, RefundPreview } from 'app/records/afterSale';
import type { RefundReason } from './reasons';

/** How much is to go back, as it stands in the form. */
export interface RefundAmount {
  quantity: string;
  /** In yuan. */
  amount: string;
  /** The most that so many pieces give back, in yuan. */
  cap: string;
}

type Limits = Pick<RefundPreview, 'maxCanRefundFee' | 'maxRefundQuantity'>;

/** All that can go back. */
export function wholeClaim({ maxCanRefundFee, maxRefundQuantity }: Limits): RefundAmount {
  const cap = formatPrice(maxCanRefundFee);
  return { quantity: String(maxRefundQuantity ?? ''), amount: cap, cap };
}

/** Other pieces give back another amount, which takes the place of the one that was typed. */
export function withQuantity(claim: RefundAmount, quantity: string, limits: Limits): RefundAmount {
  if (!Number(quantity)) return { ...claim, quantity };
  const cap = formatPrice((limits.maxCanRefundFee * Number(quantity)) / limits.maxRefundQuantity);
  return cap === claim.cap ? { ...claim, quantity } : { quantity, amount: cap, cap };
}

/** A quantity as it is typed: the field may be empty on the way to another one. */
export function withTypedQuantity(claim: RefundAmount, typed: string, limits: Limits): RefundAmount {
  const digits = typed.match(/^\d+/)?.[0];
  if (typed !== '' && digits === undefined) return claim;
  const pieces = Math.min(Number(digits), limits.maxRefundQuantity);
  return withQuantity(claim, pieces > 0 ? String(pieces) : typed, limits);
}

/** An amount as it is typed, never above the most; anything else than an amount isn't taken. */
export function withTypedAmount(claim: RefundAmount, typed: string): RefundAmount {
  if (typed !== '' && !priceRule.test(typed)) return claim;
  return { ...claim, amount: Number(typed) > Number(claim.cap) ? claim.cap : typed };
}

interface Asked {
  kind: RefundKind;
  quantity: string;
  /** In yuan. */
  amount: string;
  reason?: RefundReason;
}

/** What is missing before the request can be sent. One before shipping is for all that was paid. */
export function problemOf({ kind, quantity, amount, reason }: Asked) {
  if (!reason) return '请选择原因';
  if (kind !== '1' && !yuanToFen(amount)) return '退款金额为大于0的数字,请输入退款金额';
  if (kind === '3' && !(numberRule.test(quantity) && Number(quantity))) return '请输入退货数量';
  return undefined;
}
