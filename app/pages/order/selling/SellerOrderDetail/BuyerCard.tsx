import { formatDate } from 'app/core/format/date';
import { channelNames } from 'app/records/order/channels';
import type { SoldOrder } from 'app/records/sale';
import { DetailCard, OrderInfoRow } from '../../DetailCard';
import { OrderNumber } from '../../OrderNumber';

/** Who bought, and where the goods go. */
export function BuyerCard({ order: { shopOrder, orderReceiverInfos } }: { order: SoldOrder }) {
  const { id, buyerName, channel, createdAt } = shopOrder;
  const { receiveUserName, mobile, province, city, region, detail } =
    orderReceiverInfos?.[0]?.receiverInfo ?? {};
  const address = [province, city, region, detail].map((part) => part?.trim()).join('');
  return (
    <DetailCard>
      <OrderNumber id={id} title="订单编号" told="已复制" />
      <OrderInfoRow title="买家">{[buyerName, channelNames[channel]].filter(Boolean).join(' ')}</OrderInfoRow>
      <OrderInfoRow title="下单时间">{formatDate(createdAt)}</OrderInfoRow>
      <OrderInfoRow title="收货人：">{[receiveUserName, mobile].filter(Boolean).join(' ')}</OrderInfoRow>
      <OrderInfoRow title="地址：">{address}</OrderInfoRow>
    </DetailCard>
  );
}
