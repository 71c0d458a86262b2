import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface DetailCardProps {
  title?: string;
  /** The edges at which the card contains order lines. It has no padding there, because order lines have their own. */
  itemsPosition?: 'top' | 'bottom' | 'both';
  children: ReactNode;
}

/** A white card on the detail screens of orders and refund requests. */
export const DetailCard = ({ title, itemsPosition, children }: DetailCardProps) => (
  <View style={[styles.card, itemsPosition && styles[itemsPosition]]}>
    {title !== undefined && <Text style={styles.title}>{title}</Text>}
    {children}
  </View>
);

interface OrderInfoRowProps {
  title: string;
  numberOfLines?: number;
  children: ReactNode;
}

/** A label on the left and its value on the right. */
export const OrderInfoRow = ({ title, numberOfLines = 2, children }: OrderInfoRowProps) => (
  <View style={styles.row}>
    <Text style={styles.name}>{title}</Text>
    <Text allowFontScaling numberOfLines={numberOfLines} style={styles.content}>
      {children}
    </Text>
  </View>
);

const styles = createStyles({
  card: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  top: { paddingTop: 0 },
  bottom: { paddingBottom: 0 },
  both: { paddingVertical: 0 },
  title: { ...font.heading, marginBottom: space.xs },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.lg, paddingVertical: space.xs },
  name: { ...font.aside, flexShrink: 0 },
  content: { ...font.body, flexShrink: 1, textAlign: 'right' },
});
