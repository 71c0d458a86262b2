import { Text } from 'app/components/kit/Text';
import { Tag } from 'app/components/order/orderTags';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { channelNames } from 'app/domain/order/channels';
import type { SellerOrder } from 'app/domain/sellerOrder';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from '../../../order/DetailCard';
import { OrderNumber } from '../../../order/OrderNumber';

/** The buyer and the delivery address. */
export function BuyerCard({ order: { shopOrder, orderReceiverInfos } }: { order: SellerOrder }) {
  const { id, buyerName, channel, createdAt } = shopOrder;
  const { receiveUserName, mobile, province, city, region, detail } =
    orderReceiverInfos?.[0]?.receiverInfo ?? {};
  const channelName = channelNames[channel];
  const address = [province, city, region, detail].map((part) => part?.trim()).join('');
  return (
    <DetailCard>
      <OrderNumber id={id} title="订单编号" copiedText="已复制" />
      <View style={styles.buyer}>
        <Text style={font.aside}>买家</Text>
        <Text style={styles.name}>{buyerName}</Text>
        {channelName && <Tag>{channelName}</Tag>}
      </View>
      <OrderInfoRow title="下单时间">{formatDate(createdAt)}</OrderInfoRow>
      <OrderInfoRow title="收货人：">{[receiveUserName, mobile].filter(Boolean).join(' ')}</OrderInfoRow>
      <OrderInfoRow title="地址：" numberOfLines={0}>
        {address}
      </OrderInfoRow>
    </DetailCard>
  );
}

const styles = createStyles({
  buyer: { flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingVertical: space.xs },
  name: { ...font.body, flex: 1, textAlign: 'right' },
});
