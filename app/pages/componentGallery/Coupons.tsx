import { CouponCard } from 'app/components/coupon/CouponCard';
import { CouponItem } from 'app/components/coupon/CouponItem';
import { HasCouponItem } from 'app/components/coupon/HasCouponItem';
import { wait } from 'app/core/wait';
import type { Promotion } from 'app/domain/promotion';
import { Sample } from './Sample';

const startAt = Date.UTC(2025, 5, 1);
const endAt = startAt + 30 * 86_400_000;

const couponOf = (type: number, name: string): Promotion => ({
  id: type,
  type,
  name,
  startAt,
  endAt,
  extra: { restrictions: '冰箱冷柜可用，赠品除外', canGiveAway: 1 },
  behaviorParams: { reduceFee: 20_000 },
  conditionParams: { conditionFee: 300_000 },
});
const held = { id: 1, status: 2, availableQuantity: 1, startAt, endAt };
const claim = () => wait(800);

export default function Coupons() {
  return (
    <>
      <Sample name="CouponItem" style={{ paddingTop: 12 }}>
        <CouponItem couponItem={couponOf(1, '冰箱专享券')} receiveCoupon={claim} />
        <CouponItem
          couponItem={couponOf(2, '一张名字特别特别长的全场满减优惠券')}
          hasReceived
          receiveCoupon={claim}
        />
      </Sample>
      <Sample name="HasCouponItem" style={{ paddingTop: 12 }}>
        {[0, 1, 2, 42, 7].map((type) => (
          <HasCouponItem key={type} promotion={couponOf(type, `种类 ${type}`)} userPromotion={held} />
        ))}
        <HasCouponItem promotion={couponOf(2, '已使用')} userPromotion={held} usedState={0} />
        <HasCouponItem promotion={couponOf(2, '已失效')} userPromotion={{ ...held, status: -1 }} />
      </Sample>
      <Sample name="CouponCard">
        <CouponCard
          name="一张名字特别特别长、长到一行里放不下的全场满减优惠券"
          type={2}
          amount={1_234_500}
          useConditions="满 30000.00 元可用"
          actions={[
            { title: '转赠', onPress: claim },
            { title: '去使用', isPrimary: true, onPress: claim },
          ]}
        />
        <CouponCard
          index={1}
          name="会员生日礼"
          title="到店领取"
          themeName="gray"
          actions={[{ title: '已过期', isDisabled: true }]}
        />
      </Sample>
    </>
  );
}
