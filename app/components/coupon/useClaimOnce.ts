import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/** Claims a coupon; without an answer it may be among the person's own. */
export function useClaimOnce() {
  const { navigate } = useNavigation();
  return useSubmitOnce({ act: '领取', place: { name: '我的优惠券', open: () => navigate('Coupons') } });
}
