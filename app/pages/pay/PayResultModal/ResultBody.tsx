import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { OrderInfo } from 'app/domain/payment';
import { joinOrderIds } from 'app/domain/payment/orderIds';
import { View } from 'react-native';

/** The paid orders, and when they were placed. */
export const PaidOrders = ({ orderIds, createTime }: OrderInfo) => (
  <View style={styles.body}>
    <Row name="订单号" value={joinOrderIds(orderIds)} />
    {!!createTime && <Row name="下单时间" value={formatDate(createTime, 'Y-M-D h:m')} />}
  </View>
);

const Row = ({ name, value }: { name: string; value: string }) => (
  <View style={styles.row}>
    <Text style={font.aside}>{name}</Text>
    <Text allowFontScaling numberOfLines={0} style={styles.value}>
      {value}
    </Text>
  </View>
);

/** Tells the buyer that they have received the coupon for their pledge, with a link to it. */
export const CouponNotice = ({ onPress }: { onPress: () => unknown }) => (
  <Text numberOfLines={0} style={[styles.body, styles.notice]}>
    您的认筹优惠券已发放至个人账户中,请前往
    <Text style={styles.link} onPress={onPress}>
      我的优惠券
    </Text>
    查看.
  </Text>
);

const styles = createStyles({
  body: { gap: space.sm, padding: space.lg },
  row: { flexDirection: 'row', gap: space.md },
  value: { ...font.body, flex: 1, textAlign: 'right' },
  notice: { ...font.body, lineHeight: 22 },
  link: { color: colors.accent, textDecorationLine: 'underline' },
});
