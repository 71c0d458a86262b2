import type { Id } from 'app/core/id';
import type { DesignLink, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useClaimCouponById } from './coupons/useClaimCouponById';
import { type GridImage, LayoutGrid, type LayoutRecord } from './LayoutGrid';

interface CouponImage extends GridImage {
  /** "route" opens `path`; any other value claims the coupon. */
  type?: string;
  path?: DesignLink;
  couponId?: Id | null;
}

/** A grid of images. Tapping one claims a coupon or opens a link. */
export default function DesignMultiCoupon({ designContext }: WidgetProps<LayoutRecord<CouponImage>>) {
  const { gotoPage } = useWidgetHost();
  const claim = useClaimCouponById();
  const press = ({ type, path, couponId }: CouponImage) =>
    type === 'route' ? gotoPage(path) : claim(couponId);
  return <LayoutGrid record={designContext} onPress={press} />;
}
