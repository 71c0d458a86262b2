import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useStore } from 'app/core/store/hooks';
import type { SubmissionResult } from 'app/models/preorder/state';
import { forgetPendingOrder, getSubmissionMessage } from 'app/models/preorder/submit';
import { leaveToOrders } from 'app/pages/pay/leaveToOrders';

interface SubmittedOrderProps {
  result: SubmissionResult;
  onPay: () => unknown;
}

/** Replaces the checkout once the order has been submitted, so that it can't be submitted twice. */
export function SubmittedOrder({ result, onPay }: SubmittedOrderProps) {
  const navigation = useNavigation();
  const { getState } = useStore();
  const openOrders = () => {
    void forgetPendingOrder(getState());
    return navigation.dispatch(leaveToOrders('unpaid'));
  };
  return (
    <EmptyState text={getSubmissionMessage(result)}>
      {result === 'unknown' ? (
        <Button type="primary" onClick={openOrders}>
          查看订单
        </Button>
      ) : (
        <Button type="primary" onClick={onPay}>
          去支付
        </Button>
      )}
    </EmptyState>
  );
}
