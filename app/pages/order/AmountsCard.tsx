import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { AmountRow } from 'app/domain/order/amounts';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from './DetailCard';

interface AmountsCardProps {
  amounts: readonly AmountRow[];
  totals: readonly AmountRow[];
}

/** Breaks the price of an order down, and shows what was paid. */
export const AmountsCard = ({ amounts, totals }: AmountsCardProps) => (
  <DetailCard title="订单金额">
    {amounts.map(({ name, fee }) => (
      <OrderInfoRow key={name} title={name}>
        ¥{formatPrice(fee)}
      </OrderInfoRow>
    ))}
    {totals.length > 0 && (
      <View style={styles.totals}>
        {totals.map(({ name, fee }) => (
          <View key={name} style={styles.total}>
            <Text style={font.heading}>{name}</Text>
            <Text style={font.price}>¥{formatPrice(fee)}</Text>
          </View>
        ))}
      </View>
    )}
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
