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
}

/** The pages of this visit by their number, as far as they are known. */
export function createVisits() {
  const pages = new Map<number, Visit>();
  return {
    get: (number: number) => pages.get(number),
    set: (number: number, visit: Visit) => void pages.set(number, visit),
    /** What was visited after a page is gone once another one follows it. */
    forgetAfter(number: number) {
      for (const known of [...pages.keys()]) if (known > number) pages.delete(known);
    },
    /** What is known already still has its functions. */
    learn({ number, former, ownerId, stack }: Entry) {
      if (!pages.has(number)) pages.set(number, { ownerId, stack });
      if (former && !pages.has(number - 1)) pages.set(number - 1, former);
    },
    entryAt: (number: number, visit: Visit): Entry => ({ ...visit, number, former: pages.get(number - 1) }),
  };
}
