/** What a shopper can be reminded of. */
export type ReminderKind = 'Arrival' | 'CutPrice' | 'Order' | 'PanicBuying';

/** Opens the form of a reminder for the chosen variant; guests get the login first. */
export type OpenReminder = (kind: ReminderKind, price?: string) => void;
