import { confirmChange } from 'app/components/dialog/confirmChange';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Lets the shop close an order that nobody has paid. */
export function useCloseOrder(show: () => unknown) {
  const dispatch = useDispatch();
  return (orderId: Id) =>
    void confirmChange({
      content: '您确定关闭该订单吗？',
      submit: () => dispatch({ type: 'order/sellerCancel', param: { orderId } }),
      successMessage: '关闭订单成功',
      reload: show,
    });
}
