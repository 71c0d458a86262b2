import type { Id } from 'app/core/id';
import type { Sku } from 'app/domain/item';

/**
 * Arrival: the item is in stock again. CutPrice: its price drops. Order: the booked item goes on sale. PanicBuying: a
 * promotion starts.
 */
export type ReminderKind = 'Arrival' | 'CutPrice' | 'Order' | 'PanicBuying';

interface ReminderOptions {
  /** The current price as it is displayed, such as "¥1299.00". */
  price?: string;
  /** The variant for the reminder. By default, the one that is selected on the screen. */
  sku?: Sku | null;
}

/** Opens the form for a reminder. Guests have to log in first. */
export type OpenReminder = (kind: ReminderKind, options?: ReminderOptions) => Promise<unknown>;

/** The item, variant and promotion of a reminder. */
export interface ReminderTarget {
  itemId: Id;
  itemName: string;
  skuId: Id;
  promotionId?: Id;
  /** The current price as it is displayed, such as "¥1299.00". */
  price?: string;
}

export interface Reminder extends ReminderTarget {
  /** `OrderAlert` shows the coupons that came with a booking. */
  kind: ReminderKind | 'OrderAlert';
}
