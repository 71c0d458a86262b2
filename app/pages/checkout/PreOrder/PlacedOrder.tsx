import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Placed } from 'app/models/preorder/state';
import { tellPlaced } from 'app/models/preorder/submit';
import { leaveToOrders } from 'app/pages/pay/leaveToOrders';

const UNPAID = '1';

interface PlacedOrderProps {
  placed: Placed;
  onPay: () => unknown;
}

/** Stands in place of an order that was sent, so that nobody sends it twice. */
export function PlacedOrder({ placed, onPay }: PlacedOrderProps) {
  const navigation = useNavigation();
  return (
    <EmptyState text={tellPlaced(placed)}>
      {placed === 'unknown' ? (
        <Button type="primary" onClick={() => navigation.dispatch(leaveToOrders(UNPAID))}>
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
