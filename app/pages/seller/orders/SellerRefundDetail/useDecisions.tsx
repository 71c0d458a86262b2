import { confirmChange } from 'app/components/dialog/confirmChange';
import { useDispatch } from 'app/core/store/hooks';
import type { SellerRefund } from 'app/domain/sellerOrder';
import type { SellerRefundOperation } from 'app/domain/sellerOrder/operations';
import { useWithdrawRefundRequest } from '../useWithdrawRefundRequest';
import { RefundSummary } from './RefundSummary';
import { RejectionReasonField } from './RejectionReasonField';

export interface DecisionCallbacks {
  /** Called after the shop has approved or rejected the request, so that there is nothing left to do on this screen. */
  onDecided: () => unknown;
  /** Called after any other change of the request. */
  onChange: () => unknown;
}

type RejectionType = 'refund/sellerRejectRefund' | 'refund/sellerRejectReturn';

/** Returns the shop's operations on a refund request. Each one asks for confirmation first. */
export function useDecisions(
  request: SellerRefund,
  { onDecided, onChange }: DecisionCallbacks,
): Record<SellerRefundOperation, () => void> {
  const dispatch = useDispatch();
  const withdraw = useWithdrawRefundRequest(onChange, '取消申请');
  const orderId = request.afterSale.id;
  const param = { orderId };
  const handleOutcome = (isDone: boolean) => (isDone ? onDecided() : onChange());

  const reject = (type: RejectionType, done: string) => {
    let reason = '';
    const setReason = (typed: string) => {
      reason = typed;
    };
    confirmChange({
      title: '拒绝申请',
      content: <RejectionReasonField onChange={setReason} />,
      submit: () => dispatch({ type, param: { orderId, reason } }),
      successMessage: done,
      reload: handleOutcome,
    });
  };
  return {
    applyCancel: () => withdraw(orderId),
    refund: () =>
      void confirmChange({
        title: '退款',
        content: '确定要退款给买家吗？',
        submit: () => dispatch({ type: 'refund/sellerRefund', param }),
        successMessage: '退款成功',
        reload: onChange,
      }),
    refundApplyAgree: () =>
      void confirmChange({
        title: '同意退款',
        content: <RefundSummary request={request} />,
        submit: () => dispatch({ type: 'refund/sellerAgreeRefund', param }),
        successMessage: '同意退款成功',
        reload: handleOutcome,
      }),
    returnApplyAgree: () =>
      void confirmChange({
        title: '同意退货',
        content: '确定要同意退货申请吗',
        submit: () => dispatch({ type: 'refund/sellerAgreeReturn', param }),
        successMessage: '同意退货成功',
        reload: handleOutcome,
      }),
    refundApplyReject: () => reject('refund/sellerRejectRefund', '拒绝退款成功'),
    returnApplyReject: () => reject('refund/sellerRejectReturn', '拒绝退货成功'),
  };
}
