import type { Id } from 'app/core/id';
import { useWidgetHost } from 'cms/DesignContext';
import type { DesignLink, WidgetProps } from 'cms/records';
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
  const { gotoPage } = useWidgetHost();
  const claim = useNamedCoupon();
  const press = ({ type, path, couponId }: CouponPicture) =>
    type === 'route' ? gotoPage(path) : claim(couponId);
  return <LayoutGrid record={designContext} onPress={press} />;
}
