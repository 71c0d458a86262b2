import { useClaimCouponOnce } from 'app/components/coupon/useClaimCouponOnce';
import { Toast } from 'app/components/overlay/Toast';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Returns a function that claims a coupon by its ID. If operators have typed an invalid ID, it shows an error. */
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
