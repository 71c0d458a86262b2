import { onPageRestore } from 'app/core/device/onPageRestore';
import { isWeb } from 'app/core/edition';
import { RequestError } from 'app/core/http/httpClient';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { CashierParams, PaymentRedirectParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { arePaid } from 'app/models/pay/arePaid';
import { findPendingPayment, type PendingPayment } from 'app/shell/browser/pendingPayments';
import { useEffect } from 'react';

/**
 * Checks with the server whether the orders are paid. Use this if the browser hasn't stored their payment, for example
 * because the user has logged in again since. Returns undefined if the server rejects the request, because the screen
 * shows that error.
 */
async function fetchResultFromOrders({
  orderIds,
  stage,
  claimedResult,
}: CashierParams & PaymentRedirectParams) {
  try {
    return (await arePaid(orderIds, stage)) ? 'success' : claimedResult;
  } catch (error) {
    if (error instanceof RequestError && error.isRejection) return undefined;
    throw error;
  }
}

/**
 * Web only: shows the result when the buyer returns from a payment page.
 *
 * `claimedResult` is what that page has written into the URL. Anyone can write that URL, so nothing is shown as paid
 * before the server has confirmed it.
 */
export function useResultAfterRedirect({
  claimedResult,
  isPaid,
  orderIds,
  stage,
}: CashierParams & PaymentRedirectParams & { isPaid?: boolean }) {
  const dispatch = useDispatch();
  const { setParams } = useNavigation();

  useEffect(() => {
    if (!isWeb) return;
    const fetchResult = async (payment: PendingPayment | undefined) => {
      if (isPaid) return 'success';
      if (!payment?.paymentId || Number(payment.params.stage ?? 0) !== Number(stage ?? 0))
        return claimedResult && fetchResultFromOrders({ orderIds, stage, claimedResult });
      const payload = { orderId: parseOrderIds(orderIds).join(','), paymentId: payment.paymentId };
      const { status } = await dispatch({ type: 'pay/getPayStatus', payload });
      // If this payment failed, an earlier one for the same orders may have succeeded.
      return status === 1 ? 'success' : fetchResultFromOrders({ orderIds, stage, claimedResult });
    };
    const showResult = async () => {
      const payment = await findPendingPayment(orderIds);
      const payResult = await fetchResult(payment).catch(() => claimedResult && ('no-state' as const));
      if (payResult) {
        const orderInfo = { orderIds: parseOrderIds(orderIds), createTime: payment?.createTime };
        void dispatch({
          type: 'pay/querySuccess',
          payload: { orderInfo, itemType: payment?.itemType ?? '' },
        });
        void dispatch({ type: 'pay/togglePayResultModal', payload: { payResult, orderIds } });
      }
      // Without this param, the cashier loads the price, so that the buyer can pay now. Keep it for paid orders, so
      // that a reload shows the result again.
      if (claimedResult && payResult !== 'success') setParams({ claimedResult: undefined });
    };
    void showResult();
    return onPageRestore(() => void showResult());
  }, [claimedResult, isPaid, orderIds, stage, dispatch, setParams]);
}
