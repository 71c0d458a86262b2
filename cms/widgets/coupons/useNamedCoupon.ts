import { useClaimOnce } from 'app/components/coupon/useClaimOnce';
import { Toast } from 'app/components/kit/Toast';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';

/** Claims the coupon that an operator has named, if it is one. */
export function useNamedCoupon() {
  const dispatch = useDispatch();
  const once = useClaimOnce();
  return (id?: Id | null) => {
    const couponId = String(id || '').trim();
    if (couponId === '') return undefined;
    if (!/^\d+$/.test(couponId)) return Toast.fail('无效活动', 1);
    return once(() => dispatch({ type: 'home/receiveCoupon', payload: { couponId } }));
  };
}
