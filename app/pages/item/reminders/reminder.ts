import type { Id } from 'app/core/id';
import type { Sku } from 'app/domain/item';

/**
 * When the user is reminded. `Arrival`: the item is in stock again. `CutPrice`: its price drops. `PanicBuying`: a
 * promotion starts. `Order`: the sale of a booked item starts; setting this reminder also books the item.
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

/** The item, variant and promotion that a reminder is for. */
export interface ReminderTarget {
  itemId: Id;
  itemName: string;
  skuId: Id;
  promotionId?: Id;
  /** The current price as it is displayed, such as "¥1299.00". */
  price?: string;
}

export interface ReminderDialogTarget extends ReminderTarget {
  /** `OrderAlert` isn't a reminder, but shows that the coupons of a booking were received. */
  kind: ReminderKind | 'OrderAlert';
}
