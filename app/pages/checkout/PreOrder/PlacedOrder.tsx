import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { OrderInHand } from 'app/models/preorder/state';
import { leaveToOrders } from 'app/pages/pay/leaveToOrders';

const UNPAID = '1';

interface PlacedOrderProps {
  placed: NonNullable<OrderInHand['placed']>;
  onPay: () => unknown;
}

/** Stands in place of an order that was sent, so that nobody sends it twice. */
export function PlacedOrder({ placed, onPay }: PlacedOrderProps) {
  const navigation = useNavigation();
  return placed === 'unknown' ? (
    <EmptyState text="网络中断，订单可能已提交，请到待付款订单中查看">
      <Button type="primary" onClick={() => navigation.dispatch(leaveToOrders(UNPAID))}>
        查看订单
      </Button>
    </EmptyState>
  ) : (
    <EmptyState text="订单已提交，请尽快完成支付">
      <Button type="primary" onClick={onPay}>
        去支付
      </Button>
    </EmptyState>
  );
}
