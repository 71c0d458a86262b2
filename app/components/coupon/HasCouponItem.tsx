import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { UserPromotion } from 'app/domain/coupon';
import type { Promotion } from 'app/domain/promotion';
import { View } from 'react-native';
import { CouponTicket } from './CouponTicket';
import { couponButton } from './couponButton';
import { couponTypes } from './couponThemes';
import { type TicketTheme, ticketThemes } from './ticketThemes';

const themeByType: Record<number, TicketTheme> = {
  1: ticketThemes.item,
  2: ticketThemes.order,
  42: ticketThemes.recognition,
  44: ticketThemes.order,
};

const USED = 0;
const READY = 2;
const EXPIRED = -1;

/** Enlarges the press area of a button. Buttons below each other share the space between them. */
const getHitSlop = (index: number, count: number) => ({
  left: 24,
  right: 24,
  top: index === 0 ? 24 : 2,
  bottom: index === count - 1 ? 24 : 2,
});

interface HasCouponItemProps {
  promotion: Promotion;
  userPromotion: UserPromotion;
  /** 0 if the coupon is in the list of used coupons. */
  usedState?: number;
  showBtn?: boolean;
  /** Called after the user has given the coupon away, to reload the list. */
  fetchData?: () => void;
}

/** A `CouponTicket` for a coupon that the user has, with buttons to use it or give it away. */
export function HasCouponItem({
  promotion,
  userPromotion,
  usedState,
  showBtn = true,
  fetchData,
}: HasCouponItemProps) {
  const navigation = useNavigation();
  const { id, availableQuantity, startAt, endAt } = userPromotion;
  const status = Number(userPromotion.status);
  const isUsable = (status === 1 || status === READY) && availableQuantity > 0;
  const ticketTheme = isUsable
    ? (themeByType[promotion.type] ?? ticketThemes.platform)
    : ticketThemes.unusable;

  const giveAway = () => {
    const { name, behaviorParams, conditionParams, type, extra } = promotion;
    const coupon = {
      name,
      behaviorParams,
      conditionParams,
      type,
      extra,
      startAt: promotion.startAt,
      endAt: promotion.endAt,
    };
    return navigation.navigate('Donation', { ...coupon, id, availableQuantity, status, fetchData });
  };
  const buttons: { text: string; onPress?: () => unknown }[] = [];
  if (isUsable && Number(promotion.extra?.canGiveAway) === 1)
    buttons.push({ text: '转赠', onPress: giveAway });
  if (status === READY && usedState !== USED)
    buttons.push({
      text: '去使用',
      onPress: () => navigation.navigate('SearchList', { pids: promotion.id }),
    });
  if (usedState === USED) buttons.push({ text: '已使用' });
  else if (status === EXPIRED) buttons.push({ text: '已失效' });

  return (
    <CouponTicket
      promotion={promotion}
      ticketTheme={ticketTheme}
      label={couponTypes[promotion.type]?.label ?? ''}
      valid={{ startAt, endAt }}
    >
      {showBtn &&
        buttons.map(({ text, onPress }, index) => (
          <TouchableOpacity
            key={text}
            style={[
              couponButton.button,
              buttons.length > 1 && couponButton.short,
              { backgroundColor: ticketTheme.fillColor },
            ]}
            hitSlop={getHitSlop(index, buttons.length)}
            onPress={onPress}
          >
            <View>
              <Text style={[couponButton.text, { color: ticketTheme.onFillColor }]}>{text}</Text>
            </View>
          </TouchableOpacity>
        ))}
    </CouponTicket>
  );
}
