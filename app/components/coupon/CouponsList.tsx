import { Empty } from 'app/components/Empty';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Toast } from 'app/components/kit/Toast';
import { PopupFrame } from 'app/components/popups/PopupFrame';
import { createStyles } from 'app/components/style/createStyles';
import { getWindowHeight } from 'app/components/style/window';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from 'app/records/coupon';
import { useState } from 'react';
import { CouponCard } from './CouponCard';

interface CouponsListProps {
  coupons: ClaimableCoupon[];
  receiveCoupon: (promotionId: Id) => Promise<unknown>;
}

/** The coupons to claim for an item or a cart, as content of the bottom sheet. */
export const CouponsList = ({ coupons, receiveCoupon }: CouponsListProps) => (
  <PopupFrame title="领券" style={styles.frame}>
    {coupons.length === 0 ? (
      <Empty text="暂无优惠券" button={false} />
    ) : (
      <ScrollView style={{ height: getWindowHeight() * 0.6 }}>
        {coupons.map((coupon, index) => (
          <Claimable key={coupon.promotion.id} coupon={coupon} index={index} receiveCoupon={receiveCoupon} />
        ))}
      </ScrollView>
    )}
  </PopupFrame>
);

interface ClaimableProps extends Pick<CouponsListProps, 'receiveCoupon'> {
  coupon: ClaimableCoupon;
  index: number;
}

function Claimable({ coupon: { promotion, hasReceived = false }, index, receiveCoupon }: ClaimableProps) {
  const [isClaimed, setClaimed] = useState(hasReceived);
  const { id, name, type, startAt, endAt, behaviorParams, conditionParams, extra } = promotion;
  const claim = async () => {
    await receiveCoupon(id);
    Toast.info('领取成功');
    setClaimed(true);
  };
  return (
    <CouponCard
      index={index}
      name={name}
      type={type}
      amount={behaviorParams?.reduceFee}
      useConditions={`满 ${amountFormat(conditionParams?.conditionFee)} 元可用`}
      useRange={extra?.restrictions}
      useTimeRange={[startAt, endAt].map((time) => formatDate(time, 'MM.DD HH:mm')).join('-')}
      actions={[
        isClaimed
          ? { title: '领取成功', isPrimary: true, isDisabled: true }
          : { title: '点击领取', isPrimary: true, onPress: claim },
      ]}
    />
  );
}

const styles = createStyles({
  frame: { height: 'auto', minHeight: 200 },
});
