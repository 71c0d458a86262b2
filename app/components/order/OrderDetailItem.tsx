import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SkuOrder } from 'app/domain/order';
import { formatAttributes, getCompanionType } from 'app/domain/order/lines';
import { OrderItem } from './OrderItem';
import { DeliveryTag } from './orderTags';

interface OrderDetailItemProps {
  skuOrder: SkuOrder;
  /** Replaces the line's quantity, for example in a parcel that contains only some of the pieces. */
  quantity?: number;
}

/** A line on the screen of an order, a parcel or a refund request. Pressing it opens the item. */
export function OrderDetailItem({ skuOrder, quantity }: OrderDetailItemProps) {
  const { navigate } = useNavigation();
  return (
    <OrderItem
      line={skuOrder}
      attributes={formatAttributes(skuOrder, ' ')}
      price={getCompanionType(skuOrder) === 'gift' ? '¥0' : undefined}
      quantity={quantity || skuOrder.quantity}
      tags={<DeliveryTag line={{ extra: { isInstall: 'false', ...skuOrder.extra } }} />}
      onPress={() => navigate('Item', { itemId: skuOrder.itemId })}
    />
  );
}
