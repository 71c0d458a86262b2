import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { ShopOrderDetail } from 'app/records/order';
import { amountsOf, totalsOf } from 'app/records/order/amounts';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from './DetailCard';

/** How the price is made up, and what was paid of it. */
export const MoneyCard = ({ order }: { order: ShopOrderDetail }) => (
  <DetailCard title="订单金额">
    {amountsOf(order).map(({ name, fee }) => (
      <OrderInfoRow key={name} title={name}>
        ¥{formatPrice(fee)}
      </OrderInfoRow>
    ))}
    <View style={styles.totals}>
      {totalsOf(order).map(({ name, fee }) => (
        <View key={name} style={styles.total}>
          <Text style={font.heading}>{name}</Text>
          <Text style={font.price}>¥{formatPrice(fee)}</Text>
        </View>
      ))}
    </View>
  </DetailCard>
);

const styles = createStyles({
  totals: { marginTop: space.sm, paddingTop: space.sm, borderTopWidth: 1, borderTopColor: colors.line },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: space.xs,
  },
});
