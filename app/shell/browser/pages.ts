import { hasTouched } from 'app/core/tap';
import { type Entry, emptied, type Visit } from './entry';
import { createPageHistory } from './pageHistory';

interface Surroundings {
  /** What is shown now. */
  look: () => Visit;
  /** Whether something lies over it, which a step back closes. */
  isCovered: () => boolean;
  /** Somebody used the browser's buttons; nothing when the address was changed by hand. */
  onMove: (entry: Entry | null) => void;
}

/** The pages of this visit to the mall, as far as they are known, and where it stands among them. */
export function createPages({ look, isCovered, onMove }: Surroundings) {
  const visits = new Map<number, Visit>();
  let at = 0;

  /** What is known already still has its functions. */
  const learn = ({ number, former, ownerId, stack }: Entry) => {
    if (!visits.has(number)) visits.set(number, { ownerId, stack });
    if (former && !visits.has(number - 1)) visits.set(number - 1, former);
  };
  const history = createPageHistory({ onMove, onStand: learn });

  const write = (how: 'push' | 'replace') => {
    const visit = look();
    visits.set(at, visit);
    history[how]({ ...visit, number: at, former: visits.get(at - 1) });
  };

  /** A new page follows this one; what was visited after it is gone. */
  const add = () => {
    at += 1;
    for (const known of [...visits.keys()]) if (known > at) visits.delete(known);
    write('push');
  };

  return {
    at: () => at,
    visitTo: (number: number) => visits.get(number),
    /** The number of the page before this one, leaving out those that are passed over. */
    before(isPassed: (visit: Visit) => boolean): number {
      let number = at - 1;
      for (let visit = visits.get(number); visit && isPassed(visit); visit = visits.get(number)) number -= 1;
      return number;
    },
    /** The entry at which the browser stands, where the page was there before. */
    arrive(): Entry | null {
      const entry = history.here();
      at = Math.max(entry?.number ?? 0, 0);
      if (entry) learn(entry);
      return entry;
    },
    /** The browser has come to an entry by itself. Answers the page as it was there. */
    follow(entry: Entry): Visit {
      learn(entry);
      at = entry.number;
      return visits.get(at) ?? entry;
    },
    add,
    /** A step back from the first page leads to the same once more, where it is noticed. */
    noticeLeaving: history.double,
    /** What is shown takes the place of a page: of this one, or of one before. */
    replace(number = at) {
      at = Math.max(number, 0);
      write('replace');
    },
    /** Goes to a page that was visited before this one was loaded, and hands on what was there. */
    reopen(number: number, show: (visit: Visit) => void) {
      at = number;
      history.moveTo(number, show);
    },
    /** A login has ended: what the pages were opened with goes with it. */
    forget() {
      for (const [number, visit] of visits) if (visit.ownerId !== '') visits.set(number, emptied(visit));
      history.forget();
    },
    /** The login for a page is offered on this one: loaded anew, the browser's page asks for that page again. */
    offer(visit: Visit) {
      visits.set(at, look());
      history.replace({ ...visit, number: at, former: visits.get(at - 1) });
    },
    /**
     * Back from the first page leaves the mall. Where something lies over it, a spare entry takes that step: browsers would
     * pass over one that was laid before a touch.
     */
    keepPlace() {
      if (!isCovered()) write('replace');
      else if (at > 0) history.moveTo(at);
      else if (hasTouched()) history.repeat(look());
    },
  };
}
