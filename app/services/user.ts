import type { Id } from 'app/core/id';

/** A delivery address of the user. */
export interface ReceiverInfo {
  id: Id;
}
