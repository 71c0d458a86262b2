import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isTrue } from 'app/core/parse';
import { OrderStatus, type ShopOrder, type SkuOrderAndOperations } from 'app/domain/order';
import { getLineOperations, type LineOperation, lineOperationTexts } from 'app/domain/order/lineOperations';

/**
 * Text of the button that opens the refund requests of a line, by the line's status. The line has no such button if the
 * order already has one.
 */
const afterSaleTexts: Partial<Record<number, string>> = {
  [OrderStatus.refundAgreed]: '申请退货',
  [OrderStatus.afterSaleRequested]: '退货款中心',
  [OrderStatus.refunded]: '已经退款',
  [OrderStatus.returned]: '已经退货',
};

interface OrderLineButtonsProps {
  entry: SkuOrderAndOperations;
  shopOrder: ShopOrder;
  isGift: boolean;
  /** Called before another screen opens, because the line may change there. */
  onOpenScreen: () => void;
}

/** The buttons of an order line, for example to request a refund or to write a review. */
export function OrderLineButtons({ entry, shopOrder, isGift, onOpenScreen }: OrderLineButtonsProps) {
  const { navigate } = useNavigation();
  const { skuOrder, canFirstComment } = entry;
  const { id, itemId, skuId, status, commented } = skuOrder;
  const operations = getLineOperations(entry, shopOrder);
  if (isGift && !operations.includes('cardPass')) return null;

  const open = (operate: LineOperation) =>
    operate === 'cardPass'
      ? navigate('CardPass', { skuOrderId: id })
      : navigate('SaleService', { skuId, itemId, operate, orderId: id });
  const actions: OrderAction[] = operations.map((operation) => ({
    text: lineOperationTexts[operation],
    onPress: () => open(operation),
  }));

  const afterSale = afterSaleTexts[status];
  if (afterSale && !isTrue(shopOrder.hasRefund))
    actions.push({ text: afterSale, onPress: () => navigate('RefundList', { orderId: id, orderLevel: 2 }) });
  if (status === OrderStatus.received && isTrue(commented))
    actions.push({
      text: '查看评价',
      onPress: () => navigate('EvaluationDetail', { orderId: id, itemId, skuOrder }),
    });
  else if (status === OrderStatus.received && isTrue(canFirstComment))
    actions.push({
      text: '评价晒单',
      highLight: true,
      onPress: () => navigate('EvaluationPublish', { skuOrder, itemId }),
    });

  const withOnOpenScreen = ({ onPress, ...action }: OrderAction) => ({
    ...action,
    onPress() {
      onOpenScreen();
      return onPress();
    },
  });
  return <OrderButtonRow actions={actions.map(withOnOpenScreen)} />;
}
