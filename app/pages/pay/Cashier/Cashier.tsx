import { LoadError } from 'app/components/errors/LoadError';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { ScrollView } from 'app/components/kit/ScrollView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { isWeb } from 'app/core/edition';
import { RequestError } from 'app/core/http/httpClient';
import { useRequest } from 'app/core/loading/useRequest';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { combinePayments, hasPaid } from 'app/domain/order/payment';
import type { CashierParams, PaymentRedirectParams } from 'app/domain/payment';
import { areSameOrders, parseOrderIds } from 'app/domain/payment/orderIds';
import { orderInfoQuery } from 'app/domain/payment/orderInfoQuery';
import { getOrderDetail } from 'app/services/order';
import { useEffect, useState } from 'react';
import PayResultModal from '../PayResultModal/PayResultModal';
import { useIsScreenStillOpen } from '../useIsScreenStillOpen';
import { OrderSection } from './OrderSection';
import { Payment } from './Payment';
import { ScanDialog } from './ScanDialog';
import { useConfirmLeave } from './useConfirmLeave';

type Params = CashierParams & PaymentRedirectParams;

/** Lets the buyer pay for orders, right after placing them or later. */
export default function Cashier({ params }: ScreenProps<Params>) {
  return isWeb && params.orderType === undefined ? (
    <CashierFromRedirect params={params} />
  ) : (
    <CashierContent params={params} />
  );
}

/**
 * Cashier for a buyer who returns from a payment page in another browser. The URL contains only the order IDs, so load
 * everything else.
 */
function CashierFromRedirect({ params }: { params: Params }) {
  const { orderIds } = params;
  const { data: orders, ...request } = useRequest(
    () => Promise.all(parseOrderIds(orderIds).map(getOrderDetail)),
    [orderIds],
  );
  if (orders)
    return (
      <CashierContent params={{ ...params, ...combinePayments(orders) }} isPaid={orders.every(hasPaid)} />
    );
  return (
    <Screen headerTitle="收银台">
      <AsyncContent {...request}>{() => null}</AsyncContent>
    </Screen>
  );
}

function CashierContent({ params, isPaid }: { params: Params; isPaid?: boolean }) {
  const dispatch = useDispatch();
  const isScreenStillOpen = useIsScreenStillOpen();
  const itemType = useAppState(({ pay }) => pay.itemType);
  const isInStore = useAppState(({ pay }) => areSameOrders(pay.orderInfo.orderIds, params.orderIds));
  const [wasInStore] = useState(isInStore);
  const { data, error, refetch } = useStoreRequest(
    { type: 'pay/getOrderInfo', payload: orderInfoQuery(params) },
    ({ pay }) => pay.orderInfo,
    // If a payment page has put a result into the URL, `useResultAfterRedirect` checks it first.
    { enabled: !wasInStore && !params.claimedResult },
  );
  // The store may still contain other orders that were paid before.
  const summary = isInStore ? data : undefined;
  const isLoading = useLoading('pay/getOrderInfo');
  // The server rejects closed orders, which can't be paid any more.
  const isPayable = summary !== undefined || !(error instanceof RequestError && error.isRejection);
  const isBusy = useLoading('pay/getOrderInfo', 'pay/pay');
  const leave = useConfirmLeave(isPayable, summary?.payUntil);

  // Reset on unmount, so that a late payment result doesn't show up on the next cashier screen. Don't reset if Android
  // has only recreated the window, because the screen is still open then, and the result belongs to it.
  useEffect(
    () => () => {
      if (!isScreenStillOpen()) void dispatch({ type: 'pay/reset' });
    },
    [dispatch, isScreenStillOpen],
  );

  return (
    <Screen headerTitle="收银台" onGoBack={leave}>
      <ScrollView>
        {!summary && error !== undefined ? (
          <LoadError error={error} onRetry={refetch} />
        ) : (
          <OrderSection params={params} summary={summary} />
        )}
        <Payment
          params={params}
          isPaid={isPaid}
          isPayable={isPayable}
          summary={summary}
          reloadSummary={() => !isLoading && refetch()}
        />
      </ScrollView>
      <ScanDialog />
      <PayResultModal itemType={itemType} paidOrders={params.orderIds} />
      <ActivityIndicator animating={isBusy} />
    </Screen>
  );
}
