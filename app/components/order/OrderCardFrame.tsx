import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import type { SkuOrder } from 'app/records/order';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface OrderCardFrameProps {
  shopName?: string;
  status?: string;
  lines: readonly Pick<SkuOrder, 'quantity'>[];
  /** What the lines cost together. */
  total: Fen;
  /** The lines as they are drawn. */
  children: ReactNode;
  /** Under the total: what can be done. */
  foot?: ReactNode;
}

/** What lists of orders and of requests have in common: whose goods, how far they are, how many and for how much. */
export const OrderCardFrame = ({ shopName, status, lines, total, children, foot }: OrderCardFrameProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Svg type="shangjiadizhi" width={16} height={16} />
      <Text style={styles.shop}>{shopName}</Text>
      <Text style={styles.status}>{status}</Text>
    </View>
    {children}
    <View style={styles.total}>
      <Text style={font.note}>共{lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0)}件</Text>
      <Text style={font.body}>
        总价：<Text style={font.heading}>¥{formatPrice(total)}</Text>
      </Text>
    </View>
    {foot}
  </View>
);

const styles = createStyles({
  card: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    paddingHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 44 },
  shop: { ...font.heading, flex: 1 },
  status: { ...font.body, flexShrink: 0, color: colors.red },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    gap: space.sm,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
