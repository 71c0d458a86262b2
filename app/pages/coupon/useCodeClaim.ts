import { useClaimOnce } from 'app/components/coupon/useClaimOnce';
import { useAppState, useDispatch } from 'app/core/store/hooks';

/** Claims the coupon of a code for who is logged in. */
export function useCodeClaim() {
  const dispatch = useDispatch();
  const id = useAppState(({ user }) => user.userId);
  const once = useClaimOnce();
  return (couponCode: string) =>
    once(() => dispatch({ type: 'user/postExchangeCode', payload: { id, couponCode } }));
}
