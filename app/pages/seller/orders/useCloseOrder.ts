import { confirmChange } from 'app/components/dialog/confirmChange';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Returns a function that closes an unpaid order after a confirmation. */
export function useCloseOrder(onClosed: () => unknown) {
  const dispatch = useDispatch();
  return (orderId: Id) =>
    void confirmChange({
      content: '您确定关闭该订单吗？',
      submit: () => dispatch({ type: 'order/sellerCancel', param: { orderId } }),
      successMessage: '关闭订单成功',
      reload: onClosed,
    });
}
