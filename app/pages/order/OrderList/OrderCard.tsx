import { Text } from 'app/components/kit/Text';
import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderCardFrame, OrderCardHeader, OrderTotal, ShopName } from 'app/components/order/OrderCardFrame';
import { OrderItem } from 'app/components/order/OrderItem';
import { DeliveryTag } from 'app/components/order/orderTags';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isTrue } from 'app/core/parse';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { type BuyerOperation, getBuyerOperations } from 'app/domain/order/buyerOperations';
import { getCompanionType, getOrderLines } from 'app/domain/order/lines';
import { getFeeToPay, getFinnaleFee, getFinnalStatus } from 'app/domain/order/presale';
import { getOrderStatus } from 'app/domain/order/status';
import { getOrderTone } from 'app/domain/order/statusTone';
import { View } from 'react-native';
import { ORDER_SHIPPED_TEXT, useOpenReceiverForm } from '../useOpenReceiverForm';
import { OrderLineButtons } from './OrderLineButtons';

interface OrderCardProps {
  order: ShopOrderDetail;
  /** Called before another screen opens, because the order may change there. */
  onOpenScreen: (order: ShopOrderDetail) => void;
  onOperation: (order: ShopOrderDetail, operation: BuyerOperation) => unknown;
}

/**
 * An order in a list, with its shop, lines, price and buttons.
 *
 * The lines are keyed by index, so that a recycled cell reuses the views of the previous order. The buttons are keyed
 * by ID, because they may still be busy with that order.
 */
export function OrderCard({ order, onOpenScreen, onOperation }: OrderCardProps) {
  const { shopOrder } = order;
  const { navigate } = useNavigation();
  const lines = getOrderLines(order);
  const gifts = new Set(lines.map(({ skuOrder }) => skuOrder.extra?.giftSkuId));
  const leave = () => onOpenScreen(order);
  const open = () => {
    leave();
    return navigate('OrderDetail', { orderId: shopOrder.id });
  };
  return (
    <OrderCardFrame>
      <OrderCardHeader status={getOrderStatus(order)} tone={getOrderTone(order)}>
        <ShopName name={shopOrder.shopName} />
      </OrderCardHeader>
      {lines.map((entry, position) => {
        const { skuOrder, sku } = entry;
        const isGift = sku?.id !== undefined && gifts.has(String(sku.id));
        const companion = isGift ? 'gift' : getCompanionType(skuOrder);
        return (
          <OrderItem
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            key={position}
            line={skuOrder}
            companion={companion}
            tags={<DeliveryTag line={skuOrder} itemType={shopOrder.extra?.itemType} />}
            onPress={open}
            style={styles.line}
          >
            <OrderLineButtons
              key={skuOrder.id}
              entry={entry}
              shopOrder={shopOrder}
              isGift={companion === 'gift'}
              onOpenScreen={leave}
            />
          </OrderItem>
        );
      })}
      <OrderTotal lines={lines.map(({ skuOrder }) => skuOrder)} total={formatPrice(getFeeToPay(order))} />
      <OrderButtons key={shopOrder.id} order={order} onOpenScreen={onOpenScreen} onOperation={onOperation} />
      {isTrue(order.isPresale) && <PresaleAmounts order={order} />}
    </OrderCardFrame>
  );
}

function OrderButtons({ order, onOpenScreen, onOperation }: OrderCardProps) {
  const { id, status, hasRefund, extra } = order.shopOrder;
  const { navigate } = useNavigation();
  const changeReceiver = useOpenReceiverForm(ORDER_SHIPPED_TEXT);
  const isSent = order.quorvelSkuOrderAndOperationReforms?.some(({ shipment }) => shipment);

  const actions: OrderAction[] = [];
  const addNavigationAction = (text: string, open: () => unknown) =>
    actions.push({
      text,
      onPress() {
        onOpenScreen(order);
        return open();
      },
    });
  if (status === OrderStatus.unpaid || status === OrderStatus.paid)
    addNavigationAction('修改收货信息', () => changeReceiver(id));
  if (isSent && extra?.itemType !== '8')
    addNavigationAction('查看物流', () => navigate('ExpressInstall', { shopOrderId: id }));
  if (isTrue(hasRefund))
    addNavigationAction('退货款中心', () => navigate('RefundList', { orderId: id, orderLevel: 1 }));
  for (const operation of getBuyerOperations(order)) {
    const { opetateName: text, highLight } = operation;
    actions.push({ text, highLight, onPress: () => onOperation(order, operation) });
  }
  return <OrderButtonRow actions={actions} />;
}

function PresaleAmounts({ order }: { order: ShopOrderDetail }) {
  const due = getFinnalStatus(order);
  return (
    <View style={styles.presale}>
      {due !== '' && <Text style={styles.due}>{due}</Text>}
      <Text style={font.note}>定金: ¥{formatPrice(order.shopOrder.depositFee)}</Text>
      <Text style={font.note}>尾款: ¥{formatPrice(getFinnaleFee(order))}</Text>
    </View>
  );
}

const styles = createStyles({
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  presale: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: space.sm,
    paddingBottom: space.md,
  },
  due: { ...font.warning, width: '100%', textAlign: 'right' },
});
