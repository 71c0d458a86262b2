/*
 * Works out which coupon pieces a person has and what became of each, for checking a discount,
 * listing coupons and giving one away. A use is counted anew on each call from the standing order
 * lines, while a gift is written on the stored piece. Both reading functions go through the same
 * count, and giving away starts from the listed rows, so the three agree.
 */
import type { Coupon as CouponRow, UserPromotion } from 'app/records/coupon';
import { HttpError } from '../httpError';
import type { MallState } from '../state';
import { type Coupon, handOut, type Piece } from './coupons';
import { progressOf } from './ledger/progress';
import { standingLines } from './ledger/taken';
import type { Person } from './people';
import { isRunning } from './promotion';

/** Those that somebody got of one coupon, with what became of each by now; a pledge that was paid brings one too. */
function piecesOf(state: MallState, coupon: Coupon, { id: personId }: Person): Piece[] {
  const { promotion, pledgeItemId, pieces } = coupon;
  const lines = standingLines(state).filter(
    ({ order, quantity }) => order.buyerId === personId && quantity > 0,
  );
  // The item is the SKU id without its last two digits: SKU 1234501 belongs to item 12345. A
  // coupon with no pledge item matches nothing here.
  const pledged = lines.filter(
    ({ order, line }) =>
      Math.floor(line.skuId / 100) === pledgeItemId && progressOf(state, order).paidAt !== undefined,
  );
  const helped = lines.filter(({ order, line }) =>
    [line.promotionId, order.shopPromotionId, order.platformPromotionId].includes(promotion.id),
  );
  // Orders of one purchase share a single use: three orders with purchases 5, 5 and 6 count as 2.
  let used = new Set(helped.map(({ order }) => order.purchase)).size;
  return [
    ...pieces.filter((piece) => piece.personId === personId),
    ...pledged.map(({ line }): Piece => ({ id: line.id, personId })),
  ].map((piece): Piece => {
    // Uses are dealt out in list order, stored pieces before pledged ones. With three untouched
    // pieces and two uses, the first two become used and the third stays free. A given piece keeps
    // its fate and takes up no use.
    if (piece.fate || used === 0) return piece;
    used -= 1;
    return { ...piece, fate: 'used' };
  });
}

const isFree = ({ fate }: Piece) => !fate;

/** Whether somebody has a coupon that no standing order of theirs uses. */
export function isHeld(state: MallState, promotionId: number, person: Person): boolean {
  const coupon = state.coupons.find(({ promotion }) => promotion.id === promotionId);
  return !!coupon && !coupon.isVoid && piecesOf(state, coupon, person).some(isFree);
}

const STATUS = { usable: 2, used: 0, given: 3, expired: -1, void: -2 };

/** The free ones of one coupon are one row, each other one has its own. */
export const heldBy = (state: MallState, person: Person) =>
  state.coupons.flatMap((coupon): Required<Omit<CouponRow, 'hasReceived'>>[] => {
    const { promotion, isVoid } = coupon;
    const { startAt, endAt } = promotion;
    const pieces = piecesOf(state, coupon, person);
    const free = pieces.filter(isFree);
    const row = ({ id }: Piece, status: number, availableQuantity: number) => ({
      promotion,
      userPromotion: { id, status, availableQuantity, startAt, endAt },
    });
    // Void wins over the dates, so a withdrawn coupon does not show as usable while its promotion
    // still runs.
    const status = isVoid ? STATUS.void : isRunning(coupon, state.now()) ? STATUS.usable : STATUS.expired;
    return [
      ...free.slice(0, 1).map((piece) => row(piece, status, free.length)),
      ...pieces.flatMap((piece) => (piece.fate ? [row(piece, STATUS[piece.fate], 0)] : [])),
    ];
  });

export const isUsable = ({ status }: UserPromotion) => status === STATUS.usable;
export const isSpent = ({ status }: UserPromotion) => status === STATUS.used || status === STATUS.given;
export const isOver = ({ status }: UserPromotion) => status < 0;

export function giveAway(state: MallState, giver: Person, friend: Person, pieceId: number) {
  if (giver === friend) throw new HttpError(400, '不能转赠给自己');
  // The free pieces share one row under the id of the first, so only that id finds them here.
  const row = heldBy(state, giver).find(({ userPromotion }) => userPromotion.id === pieceId);
  const coupon = state.coupons.find(({ promotion }) => promotion === row?.promotion);
  // The row carries no piece, so the stored one is looked up again to be changed. A piece that
  // came from a pledge is not stored, which ends in the refusal below.
  const piece = coupon?.pieces.find(({ id }) => id === pieceId);
  const isAllowed = Number(coupon?.promotion.extra.canGiveAway) === 1 && row && isUsable(row.userPromotion);
  if (!coupon || !piece || !isAllowed) throw new HttpError(400, '该优惠券不能转赠');
  piece.fate = 'given';
  handOut(coupon, friend.id, giver.id);
}
