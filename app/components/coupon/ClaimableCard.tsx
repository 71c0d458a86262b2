import { Toast } from 'app/components/overlay/Toast';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from 'app/domain/coupon';
import { useState } from 'react';
import { CouponCard } from './CouponCard';
import { toCouponCardProps } from './toCouponCardProps';
import { useClaimCouponOnce } from './useClaimCouponOnce';

interface ClaimableCardProps {
  coupon: ClaimableCoupon;
  index: number;
  /** Claims the coupon. Must reject if the server doesn't grant it. */
  receiveCoupon: (promotionId: Id) => Promise<unknown>;
}

/** A `CouponCard` with a button to claim the coupon once. */
export function ClaimableCard({
  coupon: { promotion, hasReceived = false },
  index,
  receiveCoupon,
}: ClaimableCardProps) {
  const submitOnce = useClaimCouponOnce();
  const [isClaimed, setClaimed] = useState(false);
  const claim = async () => {
    await submitOnce(() => receiveCoupon(promotion.id));
    Toast.info('领取成功');
    setClaimed(true);
  };
  return (
    <CouponCard
      index={index}
      {...toCouponCardProps(promotion, promotion)}
      actions={[
        isClaimed || hasReceived
          ? { title: '领取成功', isPrimary: true, isDisabled: true }
          : { title: '点击领取', isPrimary: true, onPress: claim },
      ]}
    />
  );
}
