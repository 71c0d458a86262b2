import { ScrollView } from 'app/components/kit/ScrollView';
import { Empty } from 'app/components/list/Empty';
import { SheetFrame } from 'app/components/sheet/SheetFrame';
import { createStyles } from 'app/components/style/createStyles';
import { getWindowHeight } from 'app/components/style/windowSize';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from 'app/domain/coupon';
import { ClaimableCard } from './ClaimableCard';

interface CouponsListProps {
  coupons: ClaimableCoupon[];
  receiveCoupon: (promotionId: Id) => Promise<unknown>;
}

/** Bottom sheet with the coupons that the user can claim for an item or a cart. */
export const CouponsList = ({ coupons, receiveCoupon }: CouponsListProps) => (
  <SheetFrame title="领券" style={styles.frame}>
    {coupons.length === 0 ? (
      <Empty text="暂无优惠券" button={false} />
    ) : (
      <ScrollView style={{ height: getWindowHeight() * 0.6 }}>
        {coupons.map((coupon, index) => (
          <ClaimableCard
            key={coupon.promotion.id}
            coupon={coupon}
            index={index}
            receiveCoupon={receiveCoupon}
          />
        ))}
      </ScrollView>
    )}
  </SheetFrame>
);

const styles = createStyles({
  frame: { height: 'auto', minHeight: 200 },
});
