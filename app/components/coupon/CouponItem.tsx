import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import type { Id } from 'app/core/id';
import type { Promotion } from 'app/domain/promotion';
import { useState } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { CouponTicket } from './CouponTicket';
import { couponButton } from './couponButton';
import { ticketThemes } from './ticketThemes';
import { useClaimCouponOnce } from './useClaimCouponOnce';

const ITEM_COUPON = 1;
const TOAST_SECONDS = 1;

interface CouponItemProps {
  couponItem: Promotion;
  hasReceived?: boolean;
  /** Claims the coupon. If this rejects, the coupon can be claimed again. */
  receiveCoupon: (id: Id) => Promise<unknown>;
  style?: StyleProp<ViewStyle>;
  bgStyle?: StyleProp<ImageStyle>;
}

/**
 * A `CouponTicket` with a button to claim the coupon. In lists that change, use the coupon's ID as the `key`, because
 * the component stores whether the coupon was claimed.
 */
export function CouponItem({
  couponItem,
  hasReceived = false,
  receiveCoupon,
  ...ticketStyles
}: CouponItemProps) {
  const submitOnce = useClaimCouponOnce();
  const [claimed, setClaimed] = useState(hasReceived);
  const isItemCoupon = couponItem.type === ITEM_COUPON;
  const ticketTheme = isItemCoupon ? ticketThemes.item : ticketThemes.order;

  const claim = async () => {
    if (claimed) return Toast.info('此券已经领取过了', TOAST_SECONDS);
    await submitOnce(() => receiveCoupon(couponItem.id));
    Toast.info('领取成功', TOAST_SECONDS);
    setClaimed(true);
  };

  return (
    <CouponTicket
      {...ticketStyles}
      promotion={couponItem}
      ticketTheme={ticketTheme}
      label={isItemCoupon ? '商品券' : '满减券'}
      valid={couponItem}
    >
      <TouchableOpacity
        hitSlop={10}
        style={[
          couponButton.button,
          {
            borderWidth: 1,
            borderColor: ticketTheme.fillColor,
            backgroundColor: claimed ? 'transparent' : ticketTheme.fillColor,
          },
        ]}
        onPress={claim}
      >
        <Text
          style={[couponButton.text, { color: claimed ? ticketTheme.textColor : ticketTheme.onFillColor }]}
        >
          {claimed ? '领取成功' : '立即领取'}
        </Text>
      </TouchableOpacity>
    </CouponTicket>
  );
}
