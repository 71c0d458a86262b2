/*
 * Contact data for a variant, tied to a promotion or item.
 */
import type { Id } from 'app/core/id';

export interface Booking {
  promotionId: Id;
  skuId: Id;
  phoneNumber: string;
  email: string;
}

export interface Reminder {
  itemId: Id;
  itemName: string;
  skuId: Id;
  mobile: string;
  email: string;
}
