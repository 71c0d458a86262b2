import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { paymentOutside } from 'app/models/pay/outside';
import type { CashierParams, PaymentTrip } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { useEffect, useRef } from 'react';
import type { Pay } from './usePayment';

/** Goes on when the buyer comes back from a page outside the mall. A payment waits until it is known what is being paid. */
export function useTrip(
  { unproven, code, orderIds }: CashierParams & PaymentTrip,
  isReady: boolean,
  pay: Pay,
) {
  const dispatch = useDispatch();
  const { setParams } = useNavigation();

  useEffect(() => {
    if (!unproven) return;
    /** Only the mall itself knows that a payment has come in. */
    const resultOf = async () => {
      const { paymentId } = (await paymentOutside(orderIds)) ?? {};
      if (!paymentId) return unproven;
      const payload = { orderId: orderIdsOf(orderIds).join(','), paymentId };
      const { status } = await dispatch({ type: 'pay/getPayStatus', payload });
      return status === 1 ? 'success' : unproven;
    };
    const tell = async () => {
      const payResult = await resultOf().catch(() => 'no-state' as const);
      void dispatch({ type: 'pay/querySuccess', payload: { orderInfo: { orderIds: orderIdsOf(orderIds) } } });
      void dispatch({ type: 'pay/togglePayResultModal', payload: { payResult, orderIds } });
      setParams({ unproven: undefined, isPaid: payResult === 'success' });
    };
    void tell();
  }, [unproven, orderIds, dispatch, setParams]);

  const newestPay = useRef(pay);
  newestPay.current = pay;
  useEffect(() => {
    if (!code || !isReady) return;
    setParams({ code: undefined });
    void newestPay.current('wechatpay-jsapi', code);
  }, [code, isReady, setParams]);
}
