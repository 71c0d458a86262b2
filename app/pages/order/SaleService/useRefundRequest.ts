import { formatPrice } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useRequest } from 'app/core/loading/useRequest';
import type { RefundKind, RefundPreview } from 'app/domain/afterSale';
import { REVIEW_CASH_BACK, type RefundReason } from 'app/domain/afterSale/reasons';
import {
  getFullRefund,
  type RefundAmount,
  withQuantity,
  withTypedAmount,
  withTypedQuantity,
} from 'app/domain/afterSale/refundAmount';
import { useState } from 'react';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';

interface RefundFormState {
  kind: RefundKind;
  /** The refundable items and amounts for this kind of request. */
  preview: RefundPreview;
  refundAmount: RefundAmount;
  reason?: RefundReason;
}

/** Stores the input of the refund form, and limits it to what can be refunded. */
export function useRefundRequest(
  { operate, skuId }: Params,
  config: RefundFormConfig,
  initialPreview: RefundPreview,
) {
  const [formState, setFormState] = useState<RefundFormState>({
    kind: operate === 'refundApply' ? '1' : '2',
    preview: initialPreview,
    refundAmount: getFullRefund(initialPreview),
  });
  const { data: hasCashBack = false } = useRequest(() => config.hasCashBack(), [config]);

  const startRun = useLatestRun();

  const { kind, preview, refundAmount, reason } = formState;
  const line = preview.skuOrderList?.find((one) => sameId(one.skuId, skuId));
  const isForReview = kind === '2' && reason?.value === REVIEW_CASH_BACK;
  const changeRefundAmount = (change: (refundAmount: RefundAmount) => RefundAmount) =>
    setFormState((previous) => ({ ...previous, refundAmount: change(previous.refundAmount) }));
  return {
    ...formState,
    kindTitle: config.kindTitle,
    quantity: refundAmount.quantity,
    /** The refund in yuan. */
    amount: isForReview ? formatPrice(line?.extra?.commentRefundFee) : refundAmount.amount,
    isAmountFixed: isForReview,
    hasCashBack,
    setReason: (selected: RefundReason) => setFormState((previous) => ({ ...previous, reason: selected })),
    setQuantity: (quantity: number) =>
      changeRefundAmount((previous) => withQuantity(previous, String(quantity), preview)),
    typeQuantity: (text: string) =>
      changeRefundAmount((previous) => withTypedQuantity(previous, text, preview)),
    typeAmount: (text: string) => changeRefundAmount((previous) => withTypedAmount(previous, text)),
    /**
     * Loads what can be refunded with another kind of request, then shows its form. Does nothing if the user has
     * selected a different kind since.
     */
    async setKind(next: RefundKind) {
      const isLatest = startRun();
      if (next === kind) return;
      const found = await config.getPreview(next);
      if (isLatest()) setFormState({ kind: next, preview: found, refundAmount: getFullRefund(found) });
    },
  };
}

export type RefundRequest = ReturnType<typeof useRefundRequest>;
