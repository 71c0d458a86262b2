import { images } from 'app/images';

/** The colours of a coupon and the ticket behind it. */
export interface CouponLook {
  text: string;
  /** Of the tag and the buttons, and what is written on them. */
  fill: string;
  onFill: string;
  picture: number;
}

const look = (color: string, onFill: string, picture: number): CouponLook => ({
  text: color,
  fill: color,
  onFill,
  picture,
});

export const looks = {
  item: look('#F25D13', '#F4ECE2', images['coupon/item-coupon']),
  order: look('#CF1A20', '#F7F7F7', images['coupon/order-coupon']),
  platform: look('#B48A61', '#F4ECE2', images['coupon/platform-coupon']),
  recognition: look('#6167B4', '#FFFFFF', images['coupon/recognition-coupon']),
  unusable: { text: '#777777', fill: '#AAAAAA', onFill: '#FFFFFF', picture: images['coupon/gray-coupon'] },
} satisfies Record<string, CouponLook>;
