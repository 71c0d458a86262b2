import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate, parseDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import type { ExpressTop } from 'app/domain/shipment';
import { View } from 'react-native';
import { MenuSection } from './MenuSection';

/** Links to the user's orders by status, and to the latest shipment. */
export function OrdersSection() {
  const { navigate } = useNavigation();
  const { waitPay, waitDelivery, waitReceipt, waitCommentSku } = useAppState(({ order }) => order.orderCount);
  const expressTop = useAppState(({ user }) => user.userInfo.id && user.expressTop);
  const openOrders = (activeTabIndex: number) => () => navigate('OrderList', { activeTabIndex });
  return (
    <MenuSection
      title="我的订单"
      inline
      more={{ text: '全部订单', onPress: openOrders(0) }}
      cells={[
        { title: '待付款', icon: 'daifukuan', badge: waitPay, onPress: openOrders(1) },
        { title: '待发货', icon: 'daifahuo', badge: waitDelivery, onPress: openOrders(2) },
        { title: '待收货', icon: 'daishouhuo', badge: waitReceipt, onPress: openOrders(3) },
        {
          title: '待评价',
          icon: 'daipingjia',
          badge: waitCommentSku,
          onPress: () => navigate('EvaluationCenter'),
        },
        { title: '退货/售后', icon: 'tuihuanshouhou', onPress: () => navigate('RefundList') },
      ]}
      footer={expressTop && <LatestShipment shipment={expressTop} />}
    />
  );
}

const DAY_MS = 86_400_000;

/** Leaves out the date if the time is less than a day away. */
function formatStepTime(time = '') {
  const isNear = Math.abs(Date.now() - parseDate(time).getTime()) < DAY_MS;
  return formatDate(time, isNear ? 'HH:mm' : 'MM-DD HH:mm');
}

function LatestShipment({ shipment }: { shipment: ExpressTop }) {
  const { navigate } = useNavigation();
  const { orderId, images, orderExpressTrack: track } = shipment;
  const lastStep = track?.lastStep ?? shipment.lastStep;
  return (
    <TouchableOpacity
      style={styles.shipment}
      onPress={() => navigate('ExpressInstall', { shopOrderId: orderId })}
    >
      <View style={styles.head}>
        <Text style={font.note}>最新物流</Text>
        <Text style={font.note}>{formatStepTime(lastStep?.time)}</Text>
      </View>
      <View style={styles.body}>
        <Image source={{ uri: images?.[0] }} isNoDefault={!images?.length} style={styles.image} />
        <View style={styles.texts}>
          <Text style={font.heading}>{track?.state}</Text>
          <Text style={font.note}>{lastStep?.desc}</Text>
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  shipment: {
    gap: space.sm,
    marginHorizontal: space.md,
    marginBottom: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.background,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  body: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  image: { width: 44, height: 44, borderRadius: theme.radius_sm },
  texts: { flex: 1, gap: space.xs },
});
