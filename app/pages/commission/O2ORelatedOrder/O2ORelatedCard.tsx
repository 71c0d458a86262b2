import { CommissionAmount, CommissionCard, CommissionFooter } from 'app/components/commission/CommissionCard';
import { RelationOrderItem } from 'app/components/commission/RelationOrderItem';
import { Text } from 'app/components/kit/Text';
import { Tag } from 'app/components/order/orderTags';
import { font } from 'app/components/style/font';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import type { ShareOrder } from 'app/domain/commission';
import { countPieces, getShareOrderLines, sumFees } from 'app/domain/commission/shareOrder';
import { CommissionStatusMap, getStatusText, StatusMap } from 'app/domain/commission/statusTexts';
import { channelNames } from 'app/domain/order/channels';
import { memo } from 'react';

/** An order or refund, with the commission of the partner shop's owner. */
export const O2ORelatedCard = memo(({ order }: { order: ShareOrder }) => {
  const viewerId = useAppState(({ user }) => user.userId);
  const isRefund = !order.skuOrders;
  const lines = getShareOrderLines(order, isRefund);
  return (
    <CommissionCard
      buyer={order.buyerName}
      tags={
        <>
          {sameId(order.buyerId, viewerId) && <Tag>直购</Tag>}
          <Tag>{channelNames[order.channel ?? 0] ?? '其他'}</Tag>
        </>
      }
      state={isRefund ? '已退款' : getStatusText(StatusMap, order.status)}
    >
      {lines.map((line) => (
        <RelationOrderItem key={line.skuOrderId} {...line} />
      ))}
      <CommissionAmount
        label={isRefund ? '扣除佣金总额' : '佣金总额'}
        amount={order.commission}
        state={getStatusText(CommissionStatusMap, order.commissionStatus)}
      />
      <CommissionFooter
        time={isRefund ? `退款时间 ${formatDate(order.refundAt)}` : `下单时间 ${formatDate(order.orderAt)}`}
      >
        <Text style={font.note}>共{countPieces(lines)}件</Text>
        <Text style={font.small}>总价：¥{amountFormat(isRefund ? sumFees(lines) : order.fee)}</Text>
      </CommissionFooter>
    </CommissionCard>
  );
});
