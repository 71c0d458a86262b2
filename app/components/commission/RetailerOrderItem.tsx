import { Text } from 'app/components/kit/Text';
import { OrderItem } from 'app/components/order/OrderItem';
import { DeliveryTag, OriginTag, Tag } from 'app/components/order/orderTags';
import { font } from 'app/components/style/font';
import { dateFormat } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useAppState } from 'app/core/store/hooks';
import type { ShareOrder, ShareSkuOrder } from 'app/domain/commission';
import {
  type CommissionList,
  countPieces,
  getEarnings,
  getShareOrderLines,
  isSelfPurchase,
  sumFees,
} from 'app/domain/commission/shareOrder';
import { CommissionStatusMap, getStatusText, StatusMap } from 'app/domain/commission/statusTexts';
import { memo } from 'react';
import { CommissionAmount, CommissionCard, CommissionFooter } from './CommissionCard';
import { RelationOrderItem } from './RelationOrderItem';

/** Labels of the commission in each list, for orders and for refunds. */
const LABELS: Record<CommissionList, [onOrder: string, onRefund: string]> = {
  relationOrder: ['佣金总额', '扣除佣金总额'],
  retailerOrder: ['曜推客贡献佣金总额', '扣除曜推客贡献佣金总额'],
  payCommissionOrder: ['支付曜推客佣金总额', '退回曜推客佣金总额'],
};

interface RetailerOrderItemProps {
  order: ShareOrder;
  list: CommissionList;
  isRefund?: boolean;
}

/** An order or refund in a list of commissions, with what the user earns or pays. */
export const RetailerOrderItem = memo(({ order, list, isRefund = false }: RetailerOrderItemProps) => {
  const viewerId = useAppState(({ user }) => user.userId);
  const lines = getShareOrderLines(order, isRefund);
  const earned = getEarnings(list, order);
  const [onOrder, onRefund] = LABELS[list];
  const state = isRefund ? '已退款' : getStatusText(StatusMap, order.status);
  return (
    <CommissionCard
      buyer={order.buyerName}
      tags={isSelfPurchase(order, viewerId) && <Tag>直购</Tag>}
      state={state}
    >
      {lines.map((line) =>
        list === 'relationOrder' ? (
          <RelationOrderItem key={line.skuOrderId} {...line} />
        ) : (
          <PromoterOrderLine key={line.skuOrderId} line={line} origin={order.origin} />
        ),
      )}
      <CommissionAmount
        label={isRefund ? onRefund : onOrder}
        amount={earned.commission}
        state={getStatusText(CommissionStatusMap, earned.status)}
      />
      {list === 'retailerOrder' && (
        <CommissionAmount
          label={isRefund ? '扣除曜推客佣金总额' : '曜推客佣金总额'}
          amount={order.refererCommission}
        />
      )}
      <CommissionFooter time={timeText(order, list, isRefund)}>
        <Text style={font.note}>共{countPieces(lines)}件</Text>
        <Text style={font.small}>
          {isRefund ? '退款金额' : '订单总额'}：¥{amountFormat(isRefund ? order.refundFee : sumFees(lines))}
        </Text>
      </CommissionFooter>
      {list !== 'relationOrder' && !!order.refererName && (
        <Text style={font.note}>曜推客：{order.refererName}</Text>
      )}
    </CommissionCard>
  );
});

const PromoterOrderLine = ({ line, origin }: { line: ShareSkuOrder; origin: ShareOrder['origin'] }) => (
  <OrderItem
    line={line}
    price={`¥${amountFormat(line.fee / line.quantity)}`}
    tags={
      <>
        <OriginTag origin={origin} />
        <DeliveryTag line={line} />
      </>
    }
  />
);

function timeText(
  { orderAt, orderCreatedAt, refundAt }: ShareOrder,
  list: CommissionList,
  isRefund: boolean,
) {
  if (!isRefund) return `下单时间：${dateFormat(orderAt || orderCreatedAt)}`;
  return `${list === 'payCommissionOrder' ? '申请时间' : '退款时间'}：${dateFormat(refundAt)}`;
}
