import { AntdButton } from 'app/components/kit/AntdButton';
import { Iconfont } from 'app/components/kit/Iconfont';
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space, theme } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CouponCardColorThemes, type CouponThemeName, couponTypes } from './couponThemes';

interface CouponAction {
  title: string;
  isPrimary?: boolean;
  isDisabled?: boolean;
  onPress?: () => unknown;
}

interface CouponCardProps {
  /** The card's position in its list. The first one gets a margin above it. */
  index?: number;
  /** Replaces the default colors of the coupon's type. */
  themeName?: CouponThemeName;
  name: string;
  amount?: Fen;
  /** Shown instead of the amount if the coupon has none. */
  title?: string;
  /** The coupon's type, as in `couponTypes`. */
  type?: number;
  typeName?: string;
  actions?: (CouponAction | undefined)[];
  useConditions?: string;
  useRange?: string;
  useTimeRange?: string;
  /** Replaces the lines about the coupon's conditions, range and validity. */
  details?: { name: string; value?: string }[];
}

const MARGIN = 12;
const PROPORTION = 100 / 351;

/** A coupon on a colored card, with its buttons. The user can expand the details. */
export function CouponCard({
  index = 0,
  themeName,
  name,
  amount = 0,
  title,
  type = 0,
  typeName,
  actions = [],
  useConditions,
  useRange,
  useTimeRange,
  details = [
    { name: '使用条件', value: useConditions },
    { name: '使用范围', value: useRange },
    { name: '使用期限', value: useTimeRange },
  ],
}: CouponCardProps) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const [isOpen, setOpen] = useState(false);
  const kind = couponTypes[type];
  const cardColors = CouponCardColorThemes[themeName ?? kind?.theme ?? 'gray'];
  const upper = { color: cardColors.upperTextColor };
  const lower = { color: cardColors.lowerTextColor };
  return (
    <View style={[styles.card, index === 0 && styles.first]}>
      <LinearGradient
        colors={cardColors.background}
        style={[styles.upper, { minHeight: width * PROPORTION }]}
      >
        <Text style={[font.heading, upper]}>{name}</Text>
        <FixedTextScale>
          <View style={styles.row}>
            {amount > 0 ? (
              <Text style={[styles.amount, upper]}>
                <Text style={styles.currency}>¥</Text>
                {amountFormat(amount)}
                <Text style={styles.kind}>{` ${typeName ?? kind?.label ?? ''}`}</Text>
              </Text>
            ) : (
              <Text style={[styles.amount, upper]}>{title}</Text>
            )}
            {actions
              .filter((action) => action !== undefined)
              .map((action) => (
                <ActionButton key={action.title} action={action} cardColors={cardColors} />
              ))}
          </View>
        </FixedTextScale>
      </LinearGradient>
      <View style={[styles.lower, { backgroundColor: cardColors.lowerBackground }]}>
        <View style={styles.details}>
          {isOpen &&
            details.map((detail) => (
              <View key={detail.name} style={styles.detail}>
                <View style={[styles.dot, { backgroundColor: cardColors.lowerTextColor }]} />
                <Text numberOfLines={2} style={[styles.small, lower]}>
                  {`${detail.name}：${detail.value ?? ''}`}
                </Text>
              </View>
            ))}
        </View>
        <TouchableOpacity style={styles.toggle} hitSlop={space.md} onPress={() => setOpen(!isOpen)}>
          <Text style={[styles.small, lower]}>详情</Text>
          <Iconfont type={isOpen ? 'ic-up' : 'ic-drop'} size={12} color={cardColors.lowerTextColor} />
        </TouchableOpacity>
      </View>
    </View>
  );
}

type CardColors = (typeof CouponCardColorThemes)[CouponThemeName];

const ActionButton = ({ action, cardColors }: { action: CouponAction; cardColors: CardColors }) => {
  const colors = action.isPrimary
    ? {
        backgroundColor: cardColors.primary,
        color: cardColors.onPrimary,
        borderColor: action.isDisabled ? cardColors.primary : cardColors.upperTextColor,
      }
    : {
        backgroundColor: cardColors.outlinedButton,
        backgroundColorOpacity: 0.3,
        borderColor: cardColors.outlinedButton,
        color: cardColors.outlinedButton,
      };
  return (
    <AntdButton
      {...colors}
      title={action.title}
      disabled={action.isDisabled}
      disabledOpacity={1}
      onPress={action.onPress}
      fontSize={12}
      lineHeight={16}
      fontWeight="600"
      borderRadius={24}
      paddingVertical={4}
      paddingHorizontal={action.title.length < 4 ? 18 : 12}
    />
  );
};

const styles = createStyles({
  card: { marginHorizontal: MARGIN, marginBottom: MARGIN, borderRadius: theme.radius_sm, overflow: 'hidden' },
  first: { marginTop: MARGIN },
  upper: { justifyContent: 'space-between', gap: space.xs, padding: 12, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  amount: { flex: 1, fontSize: 22, lineHeight: 28, fontWeight: '600' },
  currency: { fontSize: 16 },
  kind: { fontSize: 14, fontWeight: '400' },
  lower: { flexDirection: 'row', alignItems: 'flex-end', gap: space.sm, padding: 12 },
  details: { flex: 1, gap: space.xs },
  detail: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  dot: { width: 6, height: 6, borderRadius: 3 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  small: { ...font.small, flexShrink: 1 },
});
