import type { Coupon as CouponRow, UserPromotion } from 'app/domain/coupon';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { getActiveLines } from '../orders/orderedQuantities';
import { getOrderProgress } from '../orders/progress';
import { type Coupon, giveCoupon, type OwnedCoupon } from './coupons';
import { isRunning } from './promotion';

/** The user's pieces of one coupon with their current outcome, including the coupon that a paid pledge grants. */
function getOwnedCoupons(state: BackendState, coupon: Coupon, { id: personId }: Person): OwnedCoupon[] {
  const { promotion, pledgeItemId, ownedCoupons: pieces } = coupon;
  const lines = getActiveLines(state).filter(
    ({ order, quantity }) => order.buyerId === personId && quantity > 0,
  );
  const pledged = lines.filter(
    ({ order, line }) =>
      Math.floor(line.skuId / 100) === pledgeItemId && getOrderProgress(state, order).paidAt !== undefined,
  );
  const helped = lines.filter(({ order, line }) =>
    [line.promotionId, order.shopPromotionId, order.platformPromotionId].includes(promotion.id),
  );
  let used = new Set(helped.map(({ order }) => order.checkoutId)).size;
  return [
    ...pieces.filter((piece) => piece.personId === personId),
    ...pledged.map(({ line }): OwnedCoupon => ({ id: line.id, personId })),
  ].map((piece): OwnedCoupon => {
    if (piece.outcome || used === 0) return piece;
    used -= 1;
    return { ...piece, outcome: 'used' };
  });
}

const isUnspent = ({ outcome }: OwnedCoupon) => !outcome;

/** Whether the user has a piece of this coupon that isn't used in an order. */
export function hasUsableCoupon(state: BackendState, promotionId: number, person: Person): boolean {
  const coupon = state.coupons.find(({ promotion }) => promotion.id === promotionId);
  return !!coupon && !coupon.isVoid && getOwnedCoupons(state, coupon, person).some(isUnspent);
}

const STATUS = { usable: 2, used: 0, given: 3, expired: -1, void: -2 };

/** The user's coupons as rows of a list. Unused pieces of the same coupon share a row, all others have a row each. */
export const getUserCoupons = (state: BackendState, person: Person) =>
  state.coupons.flatMap((coupon): Required<Omit<CouponRow, 'hasReceived'>>[] => {
    const { promotion, isVoid } = coupon;
    const { startAt, endAt } = promotion;
    const pieces = getOwnedCoupons(state, coupon, person);
    const free = pieces.filter(isUnspent);
    const row = ({ id }: OwnedCoupon, status: number, availableQuantity: number) => ({
      promotion,
      userPromotion: { id, status, availableQuantity, startAt, endAt },
    });
    const status = isVoid ? STATUS.void : isRunning(coupon, state.now()) ? STATUS.usable : STATUS.expired;
    return [
      ...free.slice(0, 1).map((piece) => row(piece, status, free.length)),
      ...pieces.flatMap((piece) => (piece.outcome ? [row(piece, STATUS[piece.outcome], 0)] : [])),
    ];
  });

export const isUsable = ({ status }: UserPromotion) => status === STATUS.usable;
export const isSpent = ({ status }: UserPromotion) => status === STATUS.used || status === STATUS.given;
export const isExpiredOrVoid = ({ status }: UserPromotion) => status < 0;

export function giveCouponToFriend(state: BackendState, giver: Person, friend: Person, pieceId: number) {
  if (giver === friend) throw new HttpError(400, '不能转赠给自己');
  const row = getUserCoupons(state, giver).find(({ userPromotion }) => userPromotion.id === pieceId);
  const coupon = state.coupons.find(({ promotion }) => promotion === row?.promotion);
  const piece = coupon?.ownedCoupons.find(({ id }) => id === pieceId);
  const isAllowed = Number(coupon?.promotion.extra.canGiveAway) === 1 && row && isUsable(row.userPromotion);
  if (!coupon || !piece || !isAllowed) throw new HttpError(400, '该优惠券不能转赠');
  piece.outcome = 'given';
  giveCoupon(coupon, friend.id, giver.id);
}
