import { confirmChange } from 'app/components/dialog/confirmChange';
import { useDispatch } from 'app/core/store/hooks';
import type { SellerRefund } from 'app/records/sale';
import type { SellersRequestOperation } from 'app/records/sale/operations';
import { useWithdrawRefundRequest } from '../useWithdrawRefundRequest';
import { ClaimSummary } from './ClaimSummary';
import { RefusalField } from './RefusalField';

export interface Decisions {
  /** The shop agreed or refused: there is nothing more to do here. */
  onDecided: () => unknown;
  /** The request has changed otherwise. */
  onChange: () => unknown;
}

type Refusing = 'refund/sellerRejectRefund' | 'refund/sellerRejectReturn';

/** What the shop decides on a request, each after a question. */
export function useDecisions(
  request: SellerRefund,
  { onDecided, onChange }: Decisions,
): Record<SellersRequestOperation, () => void> {
  const dispatch = useDispatch();
  const withdraw = useWithdrawRefundRequest(onChange, '取消申请');
  const orderId = request.afterSale.id;
  const param = { orderId };
  const show = (isDone: boolean) => (isDone ? onDecided() : onChange());

  const refuse = (type: Refusing, done: string) => {
    let reason = '';
    const keep = (typed: string) => {
      reason = typed;
    };
    confirmChange({
      title: '拒绝申请',
      content: <RefusalField onChange={keep} />,
      act: () => dispatch({ type, param: { orderId, reason } }),
      done,
      show,
    });
  };
  return {
    applyCancel: () => withdraw(orderId),
    refund: () =>
      void confirmChange({
        title: '退款',
        content: '确定要退款给买家吗？',
        act: () => dispatch({ type: 'refund/sellerRefund', param }),
        done: '退款成功',
        show: onChange,
      }),
    refundApplyAgree: () =>
      void confirmChange({
        title: '同意退款',
        content: <ClaimSummary request={request} />,
        act: () => dispatch({ type: 'refund/sellerAgreeRefund', param }),
        done: '同意退款成功',
        show,
      }),
    returnApplyAgree: () =>
      void confirmChange({
        title: '同意退货',
        content: '确定要同意退货申请吗',
        act: () => dispatch({ type: 'refund/sellerAgreeReturn', param }),
        done: '同意退货成功',
        show,
      }),
    refundApplyReject: () => refuse('refund/sellerRejectRefund', '拒绝退款成功'),
    returnApplyReject: () => refuse('refund/sellerRejectReturn', '拒绝退货成功'),
  };
}
