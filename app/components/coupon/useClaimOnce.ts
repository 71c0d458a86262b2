import { useOnce } from 'app/components/dialog/useOnce';
import { useNavigation } from 'app/core/navigation/NavigationContext';

/** Claims a coupon; without an answer it may be among the person's own. */
export function useClaimOnce() {
  const { navigate } = useNavigation();
  return useOnce({ act: '领取', place: { name: '我的优惠券', open: () => navigate('Coupons') } });
}
