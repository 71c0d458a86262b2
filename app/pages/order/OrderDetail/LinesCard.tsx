import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { callPhone } from 'app/components/links/callPhone';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { settings } from 'app/core/settings';
import type { ShopOrderDetail, WorkOrder } from 'app/domain/order';
import { getOrderLines } from 'app/domain/order/lines';
import { serviceTimesMap } from 'app/domain/order/serviceTimes';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from '../DetailCard';

/** The order lines with the shop's phone number and the installation appointments. */
export function LinesCard({ order }: { order: ShopOrderDetail }) {
  const { shopOrder, shopPhoneNumber } = order;
  return (
    <DetailCard itemsPosition="bottom">
      <View style={styles.shop}>
        <Svg type="shangjiadizhi" width={16} height={16} />
        <Text style={styles.name}>{shopOrder.shopName}</Text>
        <TouchableOpacity
          style={styles.phone}
          hitSlop={space.md}
          accessibilityLabel={`联系商家 ${shopPhoneNumber ?? ''}`}
          onPress={() => callPhone(shopPhoneNumber || settings.serviceHotline)}
        >
          <Iconfont type="dianhua" size={16} color={colors.accent} />
          <Text style={font.aside}>{shopPhoneNumber}</Text>
        </TouchableOpacity>
      </View>
      {getOrderLines(order).map(({ skuOrder, quorvelWorkOrder }) => (
        <View key={skuOrder.id} style={styles.line}>
          <OrderDetailItem skuOrder={skuOrder} />
          {!!quorvelWorkOrder?.appointmentTime && <Appointment workOrder={quorvelWorkOrder} />}
        </View>
      ))}
    </DetailCard>
  );
}

function Appointment({ workOrder }: { workOrder: WorkOrder }) {
  const { appointmentTime, appointmentRange = 0, receiveUserName, mobile } = workOrder;
  return (
    <View style={styles.appointment}>
      <OrderInfoRow title="服务时间">
        {formatDate(appointmentTime, 'Y-M-D')} {serviceTimesMap[appointmentRange]}
      </OrderInfoRow>
      <OrderInfoRow title="预约人">{receiveUserName}</OrderInfoRow>
      <OrderInfoRow title="联系方式">{mobile}</OrderInfoRow>
    </View>
  );
}

const styles = createStyles({
  shop: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingBottom: space.md },
  name: { ...font.heading, flex: 1 },
  phone: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  appointment: { paddingBottom: space.md },
});
