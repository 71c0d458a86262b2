import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { CardHead, OrderCardFrame, OrderTotal } from 'app/components/order/OrderCardFrame';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SkuOrder } from 'app/records/order';
import { channelNames } from 'app/records/order/channels';
import { companionOf, linesOf } from 'app/records/order/lines';
import { getFinnaleFee } from 'app/records/order/presale';
import type { SellerOrder, SoldLine } from 'app/records/sale';
import { mayClose, type SellersLineOperation, sellersLineOperations } from 'app/records/sale/operations';
import { settlementsOf } from 'app/records/sale/settlements';
import { soldStatusText } from 'app/records/sale/status';
import { BuyerHead } from '../BuyerHead';
import { SoldLineItem } from '../SoldLineItem';

interface SoldOrderCardProps {
  order: SellerOrder;
  onClose: (orderId: number) => unknown;
  onOperate: (line: SkuOrder, operation: SellersLineOperation) => unknown;
  /** Shows what has become of the orders. */
  refresh: () => unknown;
}

/** An order in the shop's list: who bought what, what it brings, and what is to be done. */
export function SoldOrderCard({ order, onClose, onOperate, refresh }: SoldOrderCardProps) {
  const { shopOrder, shopOrderOperations, orderRemarks = [] } = order;
  const { id: orderId, buyerName, channel, fee, depositFee, createdAt } = shopOrder;
  const { navigate } = useNavigation();
  const lines = linesOf(order);
  const actions: OrderAction[] = [
    ...(mayClose(shopOrderOperations) ? [{ text: '关闭订单', onPress: () => onClose(orderId) }] : []),
    { text: '订单详情', onPress: () => navigate('SellerOrderDetail', { orderId, onChange: refresh }) },
  ];
  return (
    <OrderCardFrame>
      <CardHead
        status={soldStatusText(order)}
        end={
          <TouchableOpacity
            hitSlop={space.md}
            accessibilityLabel="订单备注"
            onPress={() => navigate('SellerOrderNote', { orderId, onRemark: refresh })}
          >
            <Svg type={orderRemarks.length ? 'yibeizhu' : 'beizhu'} width={18} height={18} />
          </TouchableOpacity>
        }
      >
        <BuyerHead name={buyerName} channel={channelNames[channel]} />
      </CardHead>
      {lines.map((entry) => (
        <SoldOrderLine key={entry.skuOrder.id} entry={entry} shopOrder={shopOrder} onOperate={onOperate} />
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

interface SoldOrderLineProps extends Pick<SoldOrderCardProps, 'onOperate'> {
  entry: SoldLine;
  shopOrder: SellerOrder['shopOrder'];
}

function SoldOrderLine({ entry, shopOrder, onOperate }: SoldOrderLineProps) {
  const { skuOrder } = entry;
  const operations = companionOf(skuOrder) ? [] : sellersLineOperations(entry);
  return (
    <SoldLineItem
      line={skuOrder}
      fee={skuOrder.paidFee}
      origin={shopOrder.origin}
      settlements={settlementsOf(entry, shopOrder)}
    >
      <OrderButtonRow
        actions={operations.map(({ name, text }) => ({ text, onPress: () => onOperate(skuOrder, name) }))}
      />
    </SoldLineItem>
  );
}
