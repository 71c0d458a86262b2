import { confirmChange } from 'app/components/dialog/confirmChange';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Lets the shop withdraw a request that it made itself. */
export function useWithdrawRefundRequest(show: () => unknown, title?: string) {
  const dispatch = useDispatch();
  return (orderId: Id) =>
    void confirmChange({
      title,
      content: '确定要取消退款申请吗？',
      submit: () => dispatch({ type: 'refund/sellerCancel', param: { orderId } }),
      successMessage: '取消成功',
      reload: show,
    });
}
