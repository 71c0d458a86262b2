import { useMemo } from 'react';
import { useItem } from '../ItemContext';
import { getCurrentAcitvityInfo } from './activityInfo';

/** The activity that the chosen variant is sold under, if any. */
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
