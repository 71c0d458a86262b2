import type { Id } from 'app/core/id';
import type { NavigationState } from 'app/core/navigation/state';

/** The stack as it was on a page, and whose page it was: empty for a guest's. */
export interface Visit {
  ownerId: Id;
  stack: NavigationState;
}

/** What the browser keeps with an entry of its history. It outlives the page, and holds no functions. */
export interface Entry extends Visit {
  /** Counted from the first page of the visit. */
  number: number;
  /** The page before: a browser tells of no entry but the current one. */
  former?: Visit;
  /** Before the first page: so many steps back lead over the pages of others to the mall. */
  stepsOverTrip?: number;
}
