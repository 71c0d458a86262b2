/*
 * Lists the coupons on offer and lets members page through the ones they hold, give one away or
 * redeem a code. The handlers check the input and the order of the steps, while `giveAway` and
 * `handOut` carry out the change. Listing the offer works for visitors too; the other routes need
 * a member.
 */
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText, oneOf, optional } from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { checkCaptcha } from '../records/checks';
import { couponRow, handOut } from '../records/coupons';
import { giveAway, heldBy, isOver, isSpent, isUsable } from '../records/heldCoupons';
import { personByLogin } from '../records/people';
import { isRunning } from '../records/promotion';
import { member, visitor } from '../session';

/** Codes that stand for a coupon, for whoever is first. */
const COUPON_CODES: Record<string, number> = { KITCHEN300: 7007, Clean80: 7008, SMALL50: 7004 };

export function heldCouponCalls(app: FastifyInstance) {
  /** What the coupon centre gives out. */
  app.get('/api/quorvel/coupon/all', (request) => {
    fields(request.query, { channel: oneOf(0), type: optional(integer) });
    const person = visitor(request);
    return app.state.coupons
      .filter((coupon) => coupon.isOffered && isRunning(coupon, app.state.now()))
      .map((coupon) => couponRow(coupon, person));
  });

  app.get('/api/quorvel/buyer/promotion/paging', (request) => {
    const { usedState, status, type, ...page } = fields(request.query, {
      ...PAGE,
      usedState: optional(oneOf(0, 1)),
      status: optional(oneOf(-1)),
      type: optional(integer),
    });
    // `usedState` 0 takes precedence over `status` -1. Any other combination, including
    // `usedState` 1, lists the usable coupons.
    const isWanted = usedState === 0 ? isSpent : status === -1 ? isOver : isUsable;
    // Compares two booleans: type 45 keeps only maker codes, and any other type, or none, keeps
    // everything except them.
    const rows = heldBy(app.state, member(request))
      .filter(({ promotion }) => (promotion.type === PromotionType.makerCode) === (type === 45))
      .filter(({ userPromotion }) => isWanted(userPromotion));
    return pageOf(rows, page);
  });

  app.post('/api/quorvel/coupon/give-away/v2', (request) => {
    const { userName, captcha, userPromotionId } = fields(request.query, {
      userName: nonEmptyText,
      captcha: nonEmptyText,
      userPromotionId: integer,
    });
    const giver = member(request);
    // Comes before the lookup, so that a wrong captcha is refused before the answer can tell
    // whether the login exists.
    checkCaptcha(captcha);
    const friend = personByLogin(app.state.people, userName);
    if (!friend) throw new HttpError(400, '该用户不存在');
    giveAway(app.state, giver, friend, userPromotionId);
    return true;
  });

  app.post('/api/quorvel/coupon/sendment/receive-by-code', (request) => {
    const person = member(request);
    const { id, code } = fields(request.query, { id: integer, code: nonEmptyText });
    if (id !== person.id) throw new HttpError(403, '只能为自己领取优惠券');
    // An unknown code gives undefined, which matches no promotion and ends in the error below.
    const coupon = app.state.coupons.find(({ promotion }) => promotion.id === COUPON_CODES[code]);
    if (!coupon) throw new HttpError(400, '券码不存在，请核对后再输入');
    // Looks at the pieces of all holders, so it has to run before `handOut` adds one for this
    // code.
    if (coupon.pieces.some(({ from }) => from === code)) throw new HttpError(400, '该券码已被领取');
    handOut(coupon, person.id, code);
    return true;
  });
}
