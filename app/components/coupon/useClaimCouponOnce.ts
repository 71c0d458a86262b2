import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/** Claims a coupon; without an answer it may be among the person's own. */
export function useClaimCouponOnce() {
  const { navigate } = useNavigation();
  return useSubmitOnce({
    actionName: '领取',
    resultScreen: { name: '我的优惠券', open: () => navigate('Coupons') },
  });
}
