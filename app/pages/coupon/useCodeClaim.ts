import { useOnce } from 'app/components/dialog/useOnce';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';

/** Claims the coupon of a code for who is logged in. */
export function useCodeClaim() {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const id = useAppState(({ user }) => user.userId);
  const once = useOnce({ act: '领取', place: { name: '我的优惠券', open: () => navigate('Coupons') } });
  return (couponCode: string) =>
    once(() => dispatch({ type: 'user/postExchangeCode', payload: { id, couponCode } }));
}
