import { useClaimCouponOnce } from 'app/components/coupon/useClaimCouponOnce';
import { useAppState, useDispatch } from 'app/core/store/hooks';

/** Returns a function that claims a coupon by its code. */
export function useClaimCouponCode() {
  const dispatch = useDispatch();
  const id = useAppState(({ user }) => user.userId);
  const submitOnce = useClaimCouponOnce();
  return (couponCode: string) =>
    submitOnce(() => dispatch({ type: 'user/postExchangeCode', payload: { id, couponCode } }));
}
