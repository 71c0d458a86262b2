import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { leaveToOrder } from './leaveToOrders';

/** Replaces a payment form if the order was paid on another device in the meantime. */
export function PaidNotice({ orderId }: { orderId: Id }) {
  const navigation = useNavigation();
  return (
    <EmptyState text="订单已支付">
      <Button type="primary" onClick={() => navigation.dispatch(leaveToOrder(orderId, 'paid'))}>
        查看订单
      </Button>
    </EmptyState>
  );
}
