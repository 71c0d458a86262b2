import { formatPrice } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import type { RefundKind, RefundPreview } from 'app/records/afterSale';
import {
  type Claim,
  wholeClaim,
  withQuantity,
  withTypedAmount,
  withTypedQuantity,
} from 'app/records/afterSale/claim';
import { REVIEW_CASH_BACK, type RefundReason } from 'app/records/afterSale/reasons';
import { useCallback, useState } from 'react';
import type { Params } from './SaleService';

interface Asked {
  kind: RefundKind;
  /** What can go back in this way. */
  preview: RefundPreview;
  claim: Claim;
  reason?: RefundReason;
}

/** What the buyer asks for, as the form has it. */
export function useRefundRequest({ operate, orderId, orderType, skuId }: Params, first: RefundPreview) {
  const dispatch = useDispatch();
  const isSent = operate !== 'refundApply';
  const [asked, setAsked] = useState<Asked>({
    kind: isSent ? '2' : '1',
    preview: first,
    claim: wholeClaim(first),
  });
  const askForCashBack = useCallback(
    async () =>
      isSent && dispatch({ type: 'order/getCommentRefundApplyStatus', payload: { skuOrderId: orderId } }),
    [dispatch, isSent, orderId],
  );
  const { answer: hasCashBack = false } = useAnswer(askForCashBack);

  const { kind, preview, claim, reason } = asked;
  const line = preview.skuOrderList?.find((one) => sameId(one.skuId, skuId));
  const isForReview = kind === '2' && reason?.value === REVIEW_CASH_BACK;
  const setClaim = (change: (claim: Claim) => Claim) =>
    setAsked((before) => ({ ...before, claim: change(before.claim) }));
  return {
    ...asked,
    quantity: claim.quantity,
    /** In yuan. */
    amount: isForReview ? formatPrice(line?.extra?.commentRefundFee) : claim.amount,
    isAmountFixed: isForReview,
    hasCashBack,
    setReason: (chosen: RefundReason) => setAsked((before) => ({ ...before, reason: chosen })),
    setQuantity: (quantity: number) => setClaim((before) => withQuantity(before, String(quantity), preview)),
    typeQuantity: (text: string) => setClaim((before) => withTypedQuantity(before, text, preview)),
    typeAmount: (text: string) => setClaim((before) => withTypedAmount(before, text)),
    /** Turns the form once it is known what can go back that way. */
    async setKind(next: RefundKind) {
      const param = { orderId, orderType, type: next };
      const found = await dispatch({ type: 'order/getRefundPreview', param });
      setAsked({ kind: next, preview: found, claim: wholeClaim(found) });
    },
  };
}

export type RefundRequest = ReturnType<typeof useRefundRequest>;
