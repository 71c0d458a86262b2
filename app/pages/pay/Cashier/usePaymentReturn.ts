import { onPageReturn } from 'app/core/device/onPageReturn';
import { isWeb } from 'app/core/edition';
import { RequestError } from 'app/core/http/httpClient';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { arePaid } from 'app/models/pay/arePaid';
import type { CashierParams, PaymentRedirectParams } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { lastPayment, type PendingPayment } from 'app/shell/browser/pendingPayments';
import { useEffect, useRef } from 'react';
import type { Pay } from './usePayment';

/**
 * What the orders themselves say, where nothing is known of their payment: what was kept of it goes with its buyer's login.
 * Somebody else's orders are refused, and the screen tells that.
 */
async function resultByOrders({ orderIds, stage, unproven }: CashierParams & PaymentRedirectParams) {
  try {
    return (await arePaid(orderIds, stage)) ? 'success' : unproven;
  } catch (failure) {
    if (failure instanceof RequestError && failure.isRefusal) return undefined;
    throw failure;
  }
}

/** Goes on when the buyer comes back from a page outside the mall. A payment waits until it is known what is being paid. */
export function usePaymentReturn(
  { unproven, isPaid, code, orderIds, stage }: CashierParams & PaymentRedirectParams & { isPaid?: boolean },
  isReady: boolean,
  pay: Pay,
) {
  const dispatch = useDispatch();
  const { setParams } = useNavigation();

  useEffect(() => {
    if (!isWeb) return;
    /** Only the mall itself knows that a payment has come in. */
    const resultOf = async (left: PendingPayment | undefined) => {
      if (isPaid) return 'success';
      if (!left?.paymentId || Number(left.params.stage ?? 0) !== Number(stage ?? 0))
        return unproven && resultByOrders({ orderIds, stage, unproven });
      const payload = { orderId: orderIdsOf(orderIds).join(','), paymentId: left.paymentId };
      const { status } = await dispatch({ type: 'pay/getPayStatus', payload });
      // Of several that were begun an earlier one may have come in.
      return status === 1 ? 'success' : resultByOrders({ orderIds, stage, unproven });
    };
    const tell = async () => {
      const left = await lastPayment(orderIds);
      const payResult = await resultOf(left).catch(() => unproven && ('no-state' as const));
      if (payResult) {
        const orderInfo = { orderIds: orderIdsOf(orderIds), createTime: left?.createTime };
        void dispatch({ type: 'pay/querySuccess', payload: { orderInfo, itemType: left?.itemType ?? '' } });
        void dispatch({ type: 'pay/togglePayResultModal', payload: { payResult, orderIds } });
      }
      // What isn't paid is asked for its price now. Whoever loads a paid cashier again is told again.
      if (unproven && payResult !== 'success') setParams({ unproven: undefined });
    };
    void tell();
    return onPageReturn(() => void tell());
  }, [unproven, isPaid, orderIds, stage, dispatch, setParams]);

  const newestPay = useRef(pay);
  newestPay.current = pay;
  useEffect(() => {
    if (!code || !isReady) return;
    setParams({ code: undefined });
    void newestPay.current('wechatpay-jsapi', code);
  }, [code, isReady, setParams]);
}
