import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { SkuOrder } from 'app/domain/order';
import type { StatusTone } from 'app/domain/order/statusTone';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/**
 * A card in a list of orders or refund requests. It contains an `OrderCardHeader`, the order lines, an `OrderTotal` and
 * buttons.
 */
export const OrderCardFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

interface OrderCardHeaderProps {
  status?: string;
  tone: StatusTone;
  /** The shop or the buyer, for example a `ShopName`. */
  children: ReactNode;
  /** Shown at the right end, such as an icon button. */
  right?: ReactNode;
}

const toneColors: Record<StatusTone, string> = { todo: colors.red, open: colors.ink, over: colors.inkSoft };

export const OrderCardHeader = ({ status, tone, children, right }: OrderCardHeaderProps) => (
  <View style={styles.head}>
    <View style={styles.nameRow}>{children}</View>
    <Text style={[styles.status, { color: toneColors[tone] }]}>{status}</Text>
    {right}
  </View>
);

export const ShopName = ({ name }: { name?: string }) => (
  <>
    <Iconfont type="shangjiadizhi" size={16} color={colors.accent} />
    <Text style={styles.name}>{name}</Text>
  </>
);

interface OrderTotalProps {
  lines?: readonly Pick<SkuOrder, 'quantity'>[];
  /** The total price of the lines, in yuan. */
  total: string;
  title?: string;
  /** Creation time of the order or request. */
  time?: string;
}

export const OrderTotal = ({ lines, total, title = '总价：', time }: OrderTotalProps) => (
  <View style={styles.total}>
    {time !== undefined && <Text style={styles.time}>{time}</Text>}
    {lines && (
      <Text style={font.note}>共{lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0)}件</Text>
    )}
    <Text style={font.body}>
      {title}
      <Text style={font.heading}>¥{total}</Text>
    </Text>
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
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm, height: 44 },
  nameRow: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { ...font.heading, flexShrink: 1 },
  status: { ...font.body, flexShrink: 0 },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    columnGap: space.sm,
    rowGap: space.xs,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  time: { ...font.note, flexGrow: 1 },
});
