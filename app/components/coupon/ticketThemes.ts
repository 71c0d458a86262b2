import { images } from 'app/images/index';

/** Colors and background image of a coupon. */
export interface TicketTheme {
  textColor: string;
  /** Background of the tag and the buttons. `onFillColor` is their text color. */
  fillColor: string;
  onFillColor: string;
  image: number;
}

const createTicketTheme = (color: string, onFill: string, image: number): TicketTheme => ({
  textColor: color,
  fillColor: color,
  onFillColor: onFill,
  image,
});

export const ticketThemes = {
  item: createTicketTheme('#F25D13', '#F4ECE2', images['coupon/item-coupon']),
  order: createTicketTheme('#CF1A20', '#F7F7F7', images['coupon/order-coupon']),
  platform: createTicketTheme('#B48A61', '#F4ECE2', images['coupon/platform-coupon']),
  recognition: createTicketTheme('#6167B4', '#FFFFFF', images['coupon/recognition-coupon']),
  unusable: {
    textColor: '#777777',
    fillColor: '#AAAAAA',
    onFillColor: '#FFFFFF',
    image: images['coupon/gray-coupon'],
  },
} satisfies Record<string, TicketTheme>;
