import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isTrue } from 'app/core/parse';
import { OrderStatus, type ShopOrder, type SkuOrderAndOperations } from 'app/records/order';
import { type LineOperation, lineOperationsOf, lineOperationTexts } from 'app/records/order/lineOperations';
import { View } from 'react-native';
import { OrderButton } from './OrderButton';

/** Lead to what became of a line; an order with after-sales has one button for all of them. */
const afterSaleTexts: Partial<Record<number, string>> = {
  [OrderStatus.refundAgreed]: '申请退货',
  [OrderStatus.afterSaleAsked]: '退货款中心',
  [OrderStatus.refunded]: '已经退款',
  [OrderStatus.returned]: '已经退货',
};

interface OrderLineButtonsProps {
  entry: SkuOrderAndOperations;
  shopOrder: ShopOrder;
  isGift: boolean;
  /** Brings what a review has changed into the caller's list. */
  fetchData: () => unknown;
}

/** What the buyer can do with one line of an order. */
export function OrderLineButtons({ entry, shopOrder, isGift, fetchData }: OrderLineButtonsProps) {
  const { navigate } = useNavigation();
  const { skuOrder, canFirstComment } = entry;
  const { id, itemId, skuId, status } = skuOrder;
  const operations = lineOperationsOf(entry, shopOrder);
  if (isGift && !operations.includes('cardPass')) return null;

  const open = (operate: LineOperation) =>
    operate === 'cardPass'
      ? navigate('CardPass', { skuOrderId: id })
      : navigate('SaleService', { skuId, itemId, operate, orderId: id });
  const afterSale = !isTrue(shopOrder.hasRefund) && afterSaleTexts[status];
  const isReviewable = status === OrderStatus.received && isTrue(canFirstComment);
  const isReviewed = status === OrderStatus.received && isTrue(skuOrder.commented);
  if (!operations.length && !afterSale && !isReviewable && !isReviewed) return null;

  return (
    <View style={styles.buttons}>
      {operations.map((operation) => (
        <OrderButton key={operation} onPress={() => open(operation)}>
          {lineOperationTexts[operation]}
        </OrderButton>
      ))}
      {afterSale && (
        <OrderButton onPress={() => navigate('RefundList', { orderId: id, orderLevel: 2 })}>
          {afterSale}
        </OrderButton>
      )}
      {isReviewed ? (
        <OrderButton
          onPress={() => navigate('EvaluationDetail', { orderId: id, itemId, skuOrder, fetchData })}
        >
          查看评价
        </OrderButton>
      ) : (
        isReviewable && (
          <OrderButton
            highLight
            onPress={() => navigate('EvaluationPublish', { skuOrder, itemId, fetchData })}
          >
            评价晒单
          </OrderButton>
        )
      )}
    </View>
  );
}

const styles = createStyles({
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: space.sm,
    paddingBottom: space.md,
  },
});
