import { Empty } from 'app/components/Empty';
import { ScrollView } from 'app/components/kit/ScrollView';
import { PopupFrame } from 'app/components/popups/PopupFrame';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/window';
import type { Id } from 'app/core/id';
import type { ClaimableCoupon } from 'app/services/catalogRecords';
import { CouponItem } from './CouponItem';

interface CouponsListProps {
  coupons: ClaimableCoupon[];
  receiveCoupon: (promotionId: Id) => Promise<unknown>;
  onClose?: () => void;
}

/** The coupons to claim for an item or a cart, as content of the bottom sheet. */
export const CouponsList = ({ coupons, receiveCoupon, onClose }: CouponsListProps) => (
  <PopupFrame title="领券" onClose={onClose} style={styles.frame}>
    {coupons.length === 0 ? (
      <Empty text="暂无优惠券" button={false} />
    ) : (
      <ScrollView style={{ height: getWindowHeight() * 0.6 }} contentContainerStyle={styles.coupons}>
        {coupons.map(({ promotion, hasReceived }) => (
          <CouponItem
            key={promotion.id}
            couponItem={promotion}
            hasReceived={hasReceived}
            receiveCoupon={receiveCoupon}
          />
        ))}
      </ScrollView>
    )}
  </PopupFrame>
);

const styles = createStyles({
  frame: { height: 'auto', minHeight: 200 },
  coupons: { paddingVertical: space.md },
});
