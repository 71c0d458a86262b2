import { useMemo } from 'react';
import { useItem } from '../ItemContext';
import { getCurrentAcitvityInfo } from './activityInfo';

/** Returns the banner data for the promotion of the selected variant, if there is one. */
export function useActivity() {
  const selectedSku = useItem((entry) => entry.selectedSku);
  const currentPromotion = useItem((entry) => entry.currentPromotion);
  const orderCoupon = useItem((entry) => entry.orderCoupon);
  const diffTime = useItem((entry) => entry.diffTime);
  return useMemo(
    () => getCurrentAcitvityInfo({ selectedSku, currentPromotion, orderCoupon, diffTime }),
    [selectedSku, currentPromotion, orderCoupon, diffTime],
  );
}
