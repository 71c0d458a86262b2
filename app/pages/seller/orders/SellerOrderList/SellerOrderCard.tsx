import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderCardFrame, OrderCardHeader, OrderTotal } from 'app/components/order/OrderCardFrame';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SkuOrder } from 'app/domain/order';
import { channelNames } from 'app/domain/order/channels';
import { getCompanionType, getOrderLines } from 'app/domain/order/lines';
import { getFinnaleFee } from 'app/domain/order/presale';
import { getSellerOrderTone } from 'app/domain/order/statusTone';
import type { SellerLine, SellerOrder } from 'app/domain/sellerOrder';
import {
  canCloseOrder,
  getSellerLineOperations,
  type SellerLineOperation,
} from 'app/domain/sellerOrder/operations';
import { getSettlements } from 'app/domain/sellerOrder/settlements';
import { getSellerStatusText } from 'app/domain/sellerOrder/status';
import { BuyerHeader } from '../BuyerHeader';
import { SellerLineItem } from '../SellerLineItem';

interface SellerOrderCardProps {
  order: SellerOrder;
  onClose: (orderId: number) => unknown;
  onOperation: (line: SkuOrder, operation: SellerLineOperation) => unknown;
  /** Called after the order has been changed on another screen. */
  refresh: () => unknown;
}

/** An order in the shop's list, with its buyer, the shop's earnings and the possible actions. */
export function SellerOrderCard({ order, onClose, onOperation, refresh }: SellerOrderCardProps) {
  const { shopOrder, shopOrderOperations, orderRemarks = [] } = order;
  const { id: orderId, buyerName, channel, fee, depositFee, createdAt } = shopOrder;
  const { navigate } = useNavigation();
  const lines = getOrderLines(order);
  const actions: OrderAction[] = [
    ...(canCloseOrder(shopOrderOperations) ? [{ text: '关闭订单', onPress: () => onClose(orderId) }] : []),
    { text: '订单详情', onPress: () => navigate('SellerOrderDetail', { orderId, onChange: refresh }) },
  ];
  return (
    <OrderCardFrame>
      <OrderCardHeader
        status={getSellerStatusText(order)}
        tone={getSellerOrderTone(order)}
        right={
          <TouchableOpacity
            hitSlop={space.md}
            accessibilityLabel="订单备注"
            onPress={() => navigate('SellerOrderNote', { orderId, onRemark: refresh })}
          >
            <Svg type={orderRemarks.length ? 'yibeizhu' : 'beizhu'} width={18} height={18} />
          </TouchableOpacity>
        }
      >
        <BuyerHeader name={buyerName} channel={channelNames[channel]} />
      </OrderCardHeader>
      {lines.map((entry) => (
        <SellerOrderLine
          key={entry.skuOrder.id}
          entry={entry}
          shopOrder={shopOrder}
          onOperation={onOperation}
        />
      ))}
      <OrderTotal
        lines={lines.map(({ skuOrder }) => skuOrder)}
        total={amountFormat(fee)}
        time={`下单时间 ${formatDate(createdAt)}`}
      />
      {!!depositFee && (
        <Text style={font.note}>
          定金：¥{amountFormat(depositFee)} 尾款：¥{amountFormat(getFinnaleFee(order))}
        </Text>
      )}
      <OrderButtonRow actions={actions} />
    </OrderCardFrame>
  );
}

interface SellerOrderLineProps extends Pick<SellerOrderCardProps, 'onOperation'> {
  entry: SellerLine;
  shopOrder: SellerOrder['shopOrder'];
}

function SellerOrderLine({ entry, shopOrder, onOperation }: SellerOrderLineProps) {
  const { skuOrder } = entry;
  const operations = getCompanionType(skuOrder) ? [] : getSellerLineOperations(entry);
  return (
    <SellerLineItem
      line={skuOrder}
      fee={skuOrder.paidFee}
      origin={shopOrder.origin}
      settlements={getSettlements(entry, shopOrder)}
    >
      <OrderButtonRow
        actions={operations.map(({ name, text }) => ({ text, onPress: () => onOperation(skuOrder, name) }))}
      />
    </SellerLineItem>
  );
}
