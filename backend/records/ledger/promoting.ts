/*
 * Manages who promotes for whom, as ties in `state.book.ties`. A tie waits until `decideOn` stamps
 * it accepted or refused, and an accepted one stands until `endTie` stamps its end. Both change
 * the tie in place, and accepting or ending also switches `isRetailer` on the promoter. The two
 * lists read the same ties: one shows those that wait, the other those that stand, with what each
 * promoter brought the owner.
 */
import type { Retailer, RetailerApplication } from 'app/records/retailer';
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { personById } from '../people';
import { earningsOf } from './earnings';
import { gradeAt, salesByMonth } from './grades';
import type { PromoterAssignment } from './tie';

const isWaiting = ({ accepted, refused }: PromoterAssignment) => !accepted && !refused;
const isTied = ({ accepted, ended }: PromoterAssignment) => Boolean(accepted && !ended);

const newest = (one: PromoterAssignment, other: PromoterAssignment) => other.at - one.at;

/** Who asks to promote for somebody; `words` is a part of their number. */
export function applicationsTo(state: MallState, ownerId: number, words: string): RetailerApplication[] {
  // `filter` makes a new array, so sorting leaves the book's own order alone. The number belongs
  // to the person and not to the tie, so `words` can only be matched after the lookup; an empty
  // `words` matches everybody.
  return state.book.ties
    .filter((tie) => tie.ownerId === ownerId && isWaiting(tie))
    .sort(newest)
    .map(({ id, promoterId, at }) => {
      const { mobile, realName } = personById(state.people, promoterId);
      return { id, phoneNumber: mobile, userName: realName, createdAt: at };
    })
    .filter(({ phoneNumber }) => phoneNumber.includes(words));
}

/** Who promotes for somebody since `from`, the best first. */
export function promotersOf(state: MallState, ownerId: number, from = 0): Retailer[] {
  const sales = salesByMonth(state);
  const contributed = earningsOf(state, ownerId).filter(({ part }) => part === 'contribution');
  return state.book.ties
    .filter((tie) => tie.ownerId === ownerId && isTied(tie) && (tie.accepted ?? 0) >= from)
    .map(({ id, promoterId }) => {
      // One order can bring several contributions, so orders are counted by distinct id: three
      // earnings on two orders give an `orderQuantity` of 2, while the commission adds up all
      // three.
      const theirs = contributed.filter(({ order }) => order.refererId === promoterId);
      return {
        id,
        refererId: promoterId,
        phoneNumber: personById(state.people, promoterId).mobile,
        grade: gradeAt(state, sales, promoterId, state.now()),
        orderQuantity: new Set(theirs.map(({ order }) => order.id)).size,
        orderCommission: theirs.reduce((sum, { amount }) => sum + amount, 0),
      };
    })
    .sort((one, other) => other.orderCommission - one.orderCommission);
}

function ownTie(
  { book }: MallState,
  ownerId: number,
  id: number,
  stands: (tie: PromoterAssignment) => boolean,
): PromoterAssignment {
  // Somebody else's tie is answered like one that doesn't exist.
  const tie = book.ties.find((one) => one.id === id && one.ownerId === ownerId);
  if (!tie) throw new HttpError(404, '申请不存在');
  // Checked before the callers write, so a second decision can't overwrite the first.
  if (!stands(tie)) throw new HttpError(400, '该申请已处理');
  return tie;
}

/** Whoever is accepted promotes from then on. */
export function decideOn(state: MallState, ownerId: number, id: number, isAccepted: boolean) {
  const tie = ownTie(state, ownerId, id, isWaiting);
  if (!isAccepted) {
    tie.refused = state.now();
    return;
  }
  tie.accepted = state.now();
  personById(state.people, tie.promoterId).isRetailer = true;
}

export function endTie(state: MallState, ownerId: number, id: number) {
  const tie = ownTie(state, ownerId, id, isTied);
  tie.ended = state.now();
  personById(state.people, tie.promoterId).isRetailer = false;
}
