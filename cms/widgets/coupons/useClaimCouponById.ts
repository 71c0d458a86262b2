import { useClaimCouponOnce } from 'app/components/coupon/useClaimCouponOnce';
import { Toast } from 'app/components/overlay/Toast';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Claims the coupon that an operator has named, if it is one. */
export function useClaimCouponById() {
  const dispatch = useDispatch();
  const submitOnce = useClaimCouponOnce();
  return (id?: Id | null) => {
    const couponId = String(id || '').trim();
    if (couponId === '') return undefined;
    if (!/^\d+$/.test(couponId)) return Toast.fail('无效活动', 1);
    return submitOnce(() => dispatch({ type: 'home/receiveCoupon', payload: { couponId } }));
  };
}
