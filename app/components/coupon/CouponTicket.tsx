import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { formatPriceShort } from 'app/core/format/money';
import type { Promotion } from 'app/domain/promotion';
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { TicketTheme } from './ticketThemes';

interface CouponTicketProps {
  promotion: Promotion;
  ticketTheme: TicketTheme;
  /** The type of coupon, such as "商品券". */
  label: string;
  valid: Pick<Promotion, 'startAt' | 'endAt'>;
  /** The buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  bgStyle?: StyleProp<ImageStyle>;
}

const CARD_MARGIN = 20;
const shortDate = (time: number | string) => formatDate(Number(time), 'M-D h:m');

/** A coupon that looks like a ticket. The caller adds the buttons. */
export function CouponTicket({
  promotion,
  ticketTheme,
  label,
  valid,
  children,
  style,
  bgStyle,
}: CouponTicketProps) {
  const { width } = useWindowDimensions();
  const { name, extra, behaviorParams, conditionParams } = promotion;
  const color = { color: ticketTheme.textColor };
  return (
    <FixedTextScale>
      <View style={[styles.card, { width: width - 2 * CARD_MARGIN }, style]}>
        <Image source={ticketTheme.image} resizeMode="stretch" isNoDefault style={[styles.image, bgStyle]} />
        <View style={styles.texts}>
          <View style={styles.title}>
            {label !== '' && (
              <View style={[styles.tag, { backgroundColor: ticketTheme.fillColor }]}>
                <Text style={[styles.label, { color: ticketTheme.onFillColor }]}>{label}</Text>
              </View>
            )}
            <Text style={[styles.name, color]}>{name}</Text>
          </View>
          <Text style={[font.small, color]}>{extra?.restrictions}</Text>
          <Text style={[font.small, color]}>{`${shortDate(valid.startAt)}-${shortDate(valid.endAt)}`}</Text>
        </View>
        <View style={styles.value}>
          <Text style={[styles.amount, color]}>
            <Text style={styles.currency}>¥</Text>
            {formatPriceShort(behaviorParams?.reduceFee)}
          </Text>
          <Text
            style={[font.small, color]}
          >{`满${formatPriceShort(conditionParams?.conditionFee)}元使用`}</Text>
          {children}
        </View>
      </View>
    </FixedTextScale>
  );
}

const styles = createStyles({
  card: { alignSelf: 'center', flexDirection: 'row', height: 113, marginBottom: 12 },
  image: { position: 'absolute', width: '100%', height: '100%' },
  texts: { flex: 1, justifyContent: 'space-between', paddingLeft: 20, paddingRight: 8, paddingVertical: 20 },
  title: { flexDirection: 'row', alignItems: 'center' },
  tag: {
    justifyContent: 'center',
    height: 18,
    paddingHorizontal: 4,
    marginRight: 4,
    borderRadius: theme.radius_xs,
  },
  label: { fontSize: 10, fontWeight: '400' },
  name: { ...font.heading, flexShrink: 1 },
  value: { width: '41.5%', alignItems: 'center', justifyContent: 'center', gap: 4 },
  currency: { fontSize: 12 },
  amount: { fontSize: 26, lineHeight: 30, fontWeight: '800' },
});
