import { CountDown } from 'app/components/countdown/CountDown';
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { PRICE_HEIGHT } from '../info/priceHeight';
import type { ActivityInfo } from './activityInfo';

interface ActivityBannerProps {
  activity: ActivityInfo;
  diffTime: number;
  /** Called when the countdown ends, to load the promotions that apply then. */
  onEnd: () => void;
}

function getBannerPrice({ type, warmPrice, promotionPrice, originPrice }: ActivityInfo): string {
  if (type === PromotionType.pledge) return formatPrice(originPrice);
  return warmPrice || formatPrice(type === PromotionType.reduction ? originPrice : promotionPrice);
}

/** Replaces the regular price during a promotion. Shows the promotion's price and a countdown. */
export function ActivityBanner({ activity, diffTime, onEnd }: ActivityBannerProps) {
  const { type, label, icon, text, originPlatformPrice, couponText, statusText, startTime, endTime } =
    activity;
  const secondaryPrice =
    couponText ??
    (originPlatformPrice && type !== PromotionType.pledge
      ? `¥${formatPrice(originPlatformPrice)}`
      : undefined);
  return (
    <View style={styles.banner}>
      <View style={styles.left}>
        <View style={styles.prices}>
          <TitlePrice price={getBannerPrice(activity)} color={colors.white} noParse />
          {secondaryPrice && (
            <Text allowFontScaling={false} style={[styles.secondaryPrice, !couponText && styles.struck]}>
              {secondaryPrice}
            </Text>
          )}
        </View>
        <View style={styles.about}>
          <Iconfont type={icon} size={14} color={colors.white} />
          <Text style={styles.text}>{[label, text].filter(Boolean).join(' | ')}</Text>
        </View>
      </View>
      {endTime !== undefined && (
        <View style={styles.right}>
          <Text style={styles.text}>{statusText}</Text>
          <CountDown endTime={endTime} diffTime={diffTime} onFinish={startTime ? onEnd : undefined}>
            {({ day, hour, minute, second }) => (
              <View style={styles.time}>
                {day > 0 && <Text style={styles.text}>{`${day}天`}</Text>}
                <Digits>{hour}</Digits>
                <Text style={styles.text}>:</Text>
                <Digits>{minute}</Digits>
                <Text style={styles.text}>:</Text>
                <Digits>{second}</Digits>
              </View>
            )}
          </CountDown>
        </View>
      )}
    </View>
  );
}

const Digits = ({ children }: { children: string }) => (
  <View style={styles.box}>
    <Text style={styles.digits}>{children}</Text>
  </View>
);

const styles = createStyles({
  banner: {
    height: PRICE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.red,
  },
  left: { flexShrink: 1 },
  prices: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  secondaryPrice: { flexShrink: 1, fontSize: 12, color: 'rgba(255, 255, 255, 0.6)' },
  struck: { textDecorationLine: 'line-through' },
  about: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { ...font.small, color: colors.white },
  right: { alignItems: 'flex-end', gap: space.xs },
  time: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_xs,
    backgroundColor: colors.white,
  },
  digits: { fontSize: 12, fontWeight: '500', fontVariant: ['tabular-nums'], color: colors.red },
});
