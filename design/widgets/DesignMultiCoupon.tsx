import { Toast } from 'app/components/kit/Toast';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useDesignInputs } from 'design/DesignContext';
import type { DesignLink, WidgetProps } from 'design/records';
import { type GridPicture, LayoutGrid, type LayoutRecord } from './LayoutGrid';

interface CouponPicture extends GridPicture {
  /** "route" follows `path`; anything else claims the coupon. */
  type?: string;
  path?: DesignLink;
  couponId?: Id | null;
}

/** A grid of pictures that give coupons away. */
export default function DesignMultiCoupon({ designContext }: WidgetProps<LayoutRecord<CouponPicture>>) {
  const { gotoPage } = useDesignInputs();
  const dispatch = useDispatch();
  const press = ({ type, path, couponId }: CouponPicture) => {
    if (type === 'route') return gotoPage(path);
    if (!couponId || String(couponId).trim() === '') return;
    if (!/^\d+$/.test(String(couponId))) return Toast.fail('无效活动', 1);
    return dispatch({ type: 'home/receiveCoupon', payload: { couponId } });
  };
  return <LayoutGrid record={designContext} onPress={press} />;
}
