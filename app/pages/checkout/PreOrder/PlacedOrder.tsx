import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useStore } from 'app/core/store/hooks';
import type { Placed } from 'app/models/preorder/state';
import { forgetOrder, tellPlaced } from 'app/models/preorder/submit';
import { leaveToOrders } from 'app/pages/pay/leaveToOrders';

interface PlacedOrderProps {
  placed: Placed;
  onPay: () => unknown;
}

/** Stands in place of an order that was sent, so that nobody sends it twice. */
export function PlacedOrder({ placed, onPay }: PlacedOrderProps) {
  const navigation = useNavigation();
  const { getState } = useStore();
  const look = () => {
    void forgetOrder(getState());
    return navigation.dispatch(leaveToOrders('unpaid'));
  };
  return (
    <EmptyState text={tellPlaced(placed)}>
      {placed === 'unknown' ? (
        <Button type="primary" onClick={look}>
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
