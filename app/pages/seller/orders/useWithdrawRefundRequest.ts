import { confirmChange } from 'app/components/dialog/confirmChange';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Returns a function that withdraws a refund request which the shop has made itself. */
export function useWithdrawRefundRequest(onWithdrawn: () => unknown, title?: string) {
  const dispatch = useDispatch();
  return (orderId: Id) =>
    void confirmChange({
      title,
      content: '确定要取消退款申请吗？',
      submit: () => dispatch({ type: 'refund/sellerCancel', param: { orderId } }),
      successMessage: '取消成功',
      reload: onWithdrawn,
    });
}
