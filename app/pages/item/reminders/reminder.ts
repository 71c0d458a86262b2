import type { Id } from 'app/core/id';
import type { Sku } from 'app/domain/item';

/** What a shopper can be reminded of. */
export type ReminderKind = 'Arrival' | 'CutPrice' | 'Order' | 'PanicBuying';

interface ReminderOptions {
  /** The price as it is shown. */
  price?: string;
  /** The variant to be reminded of, in place of the one chosen on the screen. */
  sku?: Sku | null;
}

/** Opens the form of a reminder for the chosen variant; guests get the login first. */
export type OpenReminder = (kind: ReminderKind, options?: ReminderOptions) => Promise<unknown>;

/** What a reminder is about. */
export interface ReminderTarget {
  itemId: Id;
  itemName: string;
  skuId: Id;
  promotionId?: Id;
  /** The price as it is shown: `¥1299.00`. */
  price?: string;
}

export interface Reminder extends ReminderTarget {
  /** `OrderAlert` tells that a booking brought coupons. */
  kind: ReminderKind | 'OrderAlert';
}
