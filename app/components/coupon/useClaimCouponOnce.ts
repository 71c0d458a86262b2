import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/**
 * Returns a function that claims a coupon. If the response is lost, the user is asked to check 我的优惠券 before trying
 * again.
 */
export function useClaimCouponOnce() {
  const { navigate } = useNavigation();
  return useSubmitOnce({
    actionName: '领取',
    resultScreen: { name: '我的优惠券', open: () => navigate('Coupons') },
  });
}
