import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface CommissionCardProps {
  /** Shown before the buyer's name. Defaults to "买家" (buyer). */
  label?: string;
  buyer?: string;
  /** Shown after the buyer's name. */
  tags?: ReactNode;
  /** Status of the order or reward. */
  state?: string;
  children: ReactNode;
}

/** A card in a seller's list of commissions: the buyer, and what the seller earns from the purchase. */
export const CommissionCard = ({ label = '买家', buyer, tags, state, children }: CommissionCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.buyer}>{buyer}</Text>
      {tags}
      <Text style={styles.state}>{state}</Text>
    </View>
    {children}
  </View>
);

interface CommissionAmountProps {
  label: string;
  amount?: Fen;
  /** Status of the payout. */
  state?: string;
}

export const CommissionAmount = ({ label, amount, state }: CommissionAmountProps) => (
  <View style={styles.sum}>
    <Text style={font.body}>{label}</Text>
    <Text style={styles.amount}>¥{amountFormat(amount)}</Text>
    <Text style={styles.sumState}>{state}</Text>
  </View>
);

/** The last line of a card: the time on the left, `children` on the right. */
export const CommissionFooter = ({ time, children }: { time: string; children: ReactNode }) => (
  <View style={styles.footer}>
    <Text style={font.note}>{time}</Text>
    <View style={styles.right}>{children}</View>
  </View>
);

const styles = createStyles({
  card: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    paddingHorizontal: space.md,
    paddingBottom: space.md,
    gap: space.sm,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  label: { ...font.aside, flexShrink: 0 },
  buyer: { ...font.heading, flexShrink: 1 },
  state: { ...font.body, flexShrink: 0, marginLeft: 'auto', paddingLeft: space.sm },
  sum: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  amount: { ...font.price, flexShrink: 0 },
  sumState: { ...font.note, flexShrink: 0, marginLeft: 'auto' },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.sm,
    rowGap: space.xs,
  },
  right: { flexDirection: 'row', alignItems: 'baseline', gap: space.sm, marginLeft: 'auto' },
});
