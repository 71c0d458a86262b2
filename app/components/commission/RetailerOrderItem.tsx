import { Text } from 'app/components/kit/Text';
import { OrderItem } from 'app/components/order/OrderItem';
import { DeliveryTag, OriginTag, Tag } from 'app/components/order/orderTags';
import { font } from 'app/components/style/font';
import { dateFormat } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useAppState } from 'app/core/store/hooks';
import type { ShareOrder, ShareSkuOrder } from 'app/records/commission';
import {
  type CommissionList,
  earnedBy,
  feeOf,
  isSelfPurchase,
  linesOf,
  piecesOf,
} from 'app/records/commission/shareOrder';
import { CommissionStatusMap, StatusMap, textFor } from 'app/records/commission/statusTexts';
import { memo } from 'react';
import { CommissionCard, CommissionFoot, CommissionSum } from './CommissionCard';
import { RelationOrderItem } from './RelationOrderItem';

/** What a list calls its commission, on an order and on a refund. */
const NAMES: Record<CommissionList, [onOrder: string, onRefund: string]> = {
  relationOrder: ['佣金总额', '扣除佣金总额'],
  retailerOrder: ['曜推客贡献佣金总额', '扣除曜推客贡献佣金总额'],
  payCommissionOrder: ['支付曜推客佣金总额', '退回曜推客佣金总额'],
};

interface RetailerOrderItemProps {
  order: ShareOrder;
  list: CommissionList;
  isRefund?: boolean;
}

/** An order or refund with what it earns or costs the viewer, in every list of commissions. */
export const RetailerOrderItem = memo(({ order, list, isRefund = false }: RetailerOrderItemProps) => {
  const viewerId = useAppState(({ user }) => user.userId);
  const lines = linesOf(order, isRefund);
  const earned = earnedBy(list, order);
  const [onOrder, onRefund] = NAMES[list];
  const state = isRefund ? '已退款' : textFor(StatusMap, order.status);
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
          <LineOfPromoter key={line.skuOrderId} line={line} origin={order.origin} />
        ),
      )}
      <CommissionSum
        label={isRefund ? onRefund : onOrder}
        amount={earned.commission}
        state={textFor(CommissionStatusMap, earned.status)}
      />
      {list === 'retailerOrder' && (
        <CommissionSum
          label={isRefund ? '扣除曜推客佣金总额' : '曜推客佣金总额'}
          amount={order.refererCommission}
        />
      )}
      <CommissionFoot when={timeText(order, list, isRefund)}>
        <Text style={font.note}>共{piecesOf(lines)}件</Text>
        <Text style={font.small}>
          {isRefund ? '退款金额' : '订单总额'}：¥{amountFormat(isRefund ? order.refundFee : feeOf(lines))}
        </Text>
      </CommissionFoot>
      {list !== 'relationOrder' && !!order.refererName && (
        <Text style={font.note}>曜推客：{order.refererName}</Text>
      )}
    </CommissionCard>
  );
});

const LineOfPromoter = ({ line, origin }: { line: ShareSkuOrder; origin: ShareOrder['origin'] }) => (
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
