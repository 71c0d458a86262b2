import { formatPrice } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useRequest } from 'app/core/loading/useRequest';
import type { RefundKind, RefundPreview } from 'app/records/afterSale';
import {
  type RefundAmount,
  wholeClaim,
  withQuantity,
  withTypedAmount,
  withTypedQuantity,
} from 'app/records/afterSale/claim';
import { REVIEW_CASH_BACK, type RefundReason } from 'app/records/afterSale/reasons';
import { useState } from 'react';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';

interface Asked {
  kind: RefundKind;
  /** What can go back in this way. */
  preview: RefundPreview;
  claim: RefundAmount;
  reason?: RefundReason;
}

/** What the buyer asks for, as the form has it. */
export function useRefundRequest({ operate, skuId }: Params, desk: RefundFormConfig, first: RefundPreview) {
  const [asked, setAsked] = useState<Asked>({
    kind: operate === 'refundApply' ? '1' : '2',
    preview: first,
    claim: wholeClaim(first),
  });
  const { data: hasCashBack = false } = useRequest(() => desk.hasCashBack(), [desk]);

  const begin = useLatestRun();

  const { kind, preview, claim, reason } = asked;
  const line = preview.skuOrderList?.find((one) => sameId(one.skuId, skuId));
  const isForReview = kind === '2' && reason?.value === REVIEW_CASH_BACK;
  const setClaim = (change: (claim: RefundAmount) => RefundAmount) =>
    setAsked((before) => ({ ...before, claim: change(before.claim) }));
  return {
    ...asked,
    kindTitle: desk.kindTitle,
    quantity: claim.quantity,
    /** In yuan. */
    amount: isForReview ? formatPrice(line?.extra?.commentRefundFee) : claim.amount,
    isAmountFixed: isForReview,
    hasCashBack,
    setReason: (chosen: RefundReason) => setAsked((before) => ({ ...before, reason: chosen })),
    setQuantity: (quantity: number) => setClaim((before) => withQuantity(before, String(quantity), preview)),
    typeQuantity: (text: string) => setClaim((before) => withTypedQuantity(before, text, preview)),
    typeAmount: (text: string) => setClaim((before) => withTypedAmount(before, text)),
    /** Turns the form once it is known what can go back that way, unless another kind was chosen since. */
    async setKind(next: RefundKind) {
      const isNewest = begin();
      if (next === kind) return;
      const found = await desk.getPreview(next);
      if (isNewest()) setAsked({ kind: next, preview: found, claim: wholeClaim(found) });
    },
  };
}

export type RefundRequest = ReturnType<typeof useRefundRequest>;
