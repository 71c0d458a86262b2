import { CommissionCard } from 'app/components/commission/CommissionCard';
import { Text } from 'app/components/kit/Text';
import { OrderItem } from 'app/components/order/OrderItem';
import { CommissionState, Tag } from 'app/components/order/orderTags';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import type { ShareOrder } from 'app/domain/commission';
import { commissionStatusMap } from 'app/domain/commission/getCommissionStateText';
import { getShareOrderLines } from 'app/domain/commission/shareOrder';
import { getStatusText } from 'app/domain/commission/statusTexts';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';

export const statusMap = { 0: '未支付', 1: '已支付', 3: '确认收货' };

/** An order or refund, with the commission status of each line. */
export const OrderRelatedCard = memo(({ order }: { order: ShareOrder }) => {
  const { buyerId, buyerName, refererId, type, status, fee, commission, commissionStatus } = order;
  const isRefund = !order.skuOrders;
  return (
    <CommissionCard label="买家: " buyer={buyerName} tags={sameId(buyerId, refererId) && <Tag>直购</Tag>}>
      <Text style={font.note}>
        {isRefund ? `退款时间: ${formatDate(order.refundAt)}` : `下单时间: ${formatDate(order.orderAt)}`}
      </Text>
      {getShareOrderLines(order, isRefund).map((line) => (
        <OrderItem
          key={line.skuOrderId}
          line={line}
          attributes=""
          price={`¥${amountFormat(line.fee / line.quantity)}`}
          tags={<CommissionState type={type} skuOrder={line} />}
        />
      ))}
      <View style={styles.cells}>
        <Cell name={isRefund ? '退款金额' : '成交金额'}>
          <Text style={styles.amount}>¥{amountFormat(isRefund ? order.refundFee : fee)}</Text>
        </Cell>
        <Cell name={isRefund ? '扣除佣金总额' : '佣金总额'}>
          <Text style={styles.amount}>¥{amountFormat(commission)}</Text>
        </Cell>
        <Cell name="订单状态">
          <Text style={font.small}>{isRefund ? '已退款' : getStatusText(statusMap, status)}</Text>
        </Cell>
        <Cell name="佣金状态">
          <Text style={font.small}>{getStatusText(commissionStatusMap, commissionStatus)}</Text>
        </Cell>
      </View>
    </CommissionCard>
  );
});

const Cell = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.cell}>
    <Text style={font.note}>{name}：</Text>
    {children}
  </View>
);

const styles = createStyles({
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.sm },
  cell: { width: '50%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  amount: { ...font.small, color: colors.red },
});
