import type { Id } from 'app/core/id';

/** An invoice title of the user. */
export interface InvoiceTitle {
  id: Id;
}
