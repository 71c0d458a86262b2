import type { Id } from 'app/core/id';
import { useDesignInputs } from 'design/DesignContext';
import type { DesignLink, WidgetProps } from 'design/records';
import { useNamedCoupon } from './coupons/useNamedCoupon';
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
  const claim = useNamedCoupon();
  const press = ({ type, path, couponId }: CouponPicture) =>
    type === 'route' ? gotoPage(path) : claim(couponId);
  return <LayoutGrid record={designContext} onPress={press} />;
}
