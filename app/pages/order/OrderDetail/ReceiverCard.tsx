import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { OrderButton } from 'app/components/order/OrderButton';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { formatAddress } from 'app/core/format/text';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { ORDER_LOCKED_TEXT, useOpenReceiverForm } from '../useOpenReceiverForm';

/** The delivery address of the order, with a button to change it before it is shipped. */
export function ReceiverCard({ order: { shopOrder, orderReceiverInfos } }: { order: ShopOrderDetail }) {
  const changeReceiver = useOpenReceiverForm(ORDER_LOCKED_TEXT);
  const receiver = orderReceiverInfos?.[0]?.receiverInfo;
  const { receiveUserName, mobile, phone, province, city, region, detail } = receiver ?? {};
  const person = [receiveUserName, mobile, phone].map((text) => text?.trim()).filter(Boolean);
  const canChangeReceiver = [OrderStatus.unpaid, OrderStatus.paid].some(
    (status) => status === Number(shopOrder.status),
  );
  return (
    <DetailCard>
      <View style={styles.head}>
        <Svg type="xiangqingDizhi" width={20} height={20} />
        <Text numberOfLines={0} style={styles.person}>
          {person.join(' ')}
        </Text>
        {canChangeReceiver && <OrderButton onPress={() => changeReceiver(shopOrder.id)}>修改</OrderButton>}
      </View>
      <Text numberOfLines={0} style={font.aside}>
        {formatAddress({ province, city, region, detail })}
      </Text>
    </DetailCard>
  );
}

const styles = createStyles({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginBottom: space.xs },
  person: { ...font.heading, flex: 1 },
});
