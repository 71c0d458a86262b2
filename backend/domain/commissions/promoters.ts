/*
 * Moves a promoter's assignment to a seller through its stages and lists the assignments for that
 * seller. A record in `ledger.promoterAssignments` starts as waiting, then gets `acceptedAt` or
 * `rejectedAt`, and an accepted one can later get `endedAt`. Both changes find the record through
 * one shared check of owner and status and write to it in place, so the lists reflect them on the
 * next call. Accepting and ending also switch the person's `isRetailer` flag, by which the order
 * views recognise promoters.
 */
import type { Retailer, RetailerApplication } from 'app/domain/retailer';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { findPerson } from '../accounts/people';
import { getEarnings } from './earnings';
import type { PromoterAssignment } from './promoterAssignment';
import { getGrade, getSalesByMonth } from './promoterGrades';

const isWaiting = ({ acceptedAt, rejectedAt }: PromoterAssignment) => !acceptedAt && !rejectedAt;
const isActive = ({ acceptedAt, endedAt }: PromoterAssignment) => Boolean(acceptedAt && !endedAt);

const compareNewestFirst = (one: PromoterAssignment, other: PromoterAssignment) =>
  other.requestedAt - one.requestedAt;

/** Pending applications to become a promoter of this seller. `words` filters them by mobile number. */
export function getPromoterApplications(
  state: BackendState,
  ownerId: number,
  words: string,
): RetailerApplication[] {
  return state.ledger.promoterAssignments
    .filter((assignment) => assignment.ownerId === ownerId && isWaiting(assignment))
    .sort(compareNewestFirst)
    .map(({ id, promoterId, requestedAt: at }) => {
      const { mobile, realName } = findPerson(state.people, promoterId);
      return { id, phoneNumber: mobile, userName: realName, createdAt: at };
    })
    .filter(({ phoneNumber }) => phoneNumber.includes(words));
}

/** The seller's active promoters who joined after `from`, highest commission first. */
export function getPromoters(state: BackendState, ownerId: number, from = 0): Retailer[] {
  // The monthly sales are calculated once here and passed to `getGrade` for each promoter, instead
  // of again inside the loop.
  const sales = getSalesByMonth(state);
  const contributed = getEarnings(state, ownerId).filter(({ kind }) => kind === 'contribution');
  return state.ledger.promoterAssignments
    .filter(
      (assignment) =>
        assignment.ownerId === ownerId && isActive(assignment) && (assignment.acceptedAt ?? 0) >= from,
    )
    .map(({ id, promoterId }) => {
      // An order can bring several earnings, so orders are counted by distinct ID while amounts
      // are added up. Three earnings on two orders give a quantity of 2 and the sum of three
      // amounts.
      const theirs = contributed.filter(({ order }) => order.refererId === promoterId);
      return {
        id,
        refererId: promoterId,
        phoneNumber: findPerson(state.people, promoterId).mobile,
        grade: getGrade(state, sales, promoterId, state.now()),
        orderQuantity: new Set(theirs.map(({ order }) => order.id)).size,
        orderCommission: theirs.reduce((sum, { amount }) => sum + amount, 0),
      };
    })
    .sort((one, other) => other.orderCommission - one.orderCommission);
}

function findAssignment(
  { ledger }: BackendState,
  ownerId: number,
  id: number,
  hasStatus: (assignment: PromoterAssignment) => boolean,
): PromoterAssignment {
  // An ID that belongs to another seller gives the same 404 as an unknown one.
  const assignment = ledger.promoterAssignments.find((one) => one.id === id && one.ownerId === ownerId);
  if (!assignment) throw new HttpError(404, '申请不存在');
  // This runs before the callers write anything, so a second decision fails with 400 and the first
  // timestamp stays.
  if (!hasStatus(assignment)) throw new HttpError(400, '该申请已处理');
  return assignment;
}

/** Accepts or rejects an application. An accepted user becomes a promoter immediately. */
export function decideApplication(state: BackendState, ownerId: number, id: number, isAccepted: boolean) {
  const assignment = findAssignment(state, ownerId, id, isWaiting);
  if (!isAccepted) {
    assignment.rejectedAt = state.now();
    return;
  }
  assignment.acceptedAt = state.now();
  findPerson(state.people, assignment.promoterId).isRetailer = true;
}

/**
 * The record keeps its `acceptedAt`, so an ended assignment is neither active nor waiting and
 * can't be accepted again.
 */
export function endAssignment(state: BackendState, ownerId: number, id: number) {
  const assignment = findAssignment(state, ownerId, id, isActive);
  assignment.endedAt = state.now();
  findPerson(state.people, assignment.promoterId).isRetailer = false;
}
