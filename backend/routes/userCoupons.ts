/*
 * Lists coupons and moves them to users. Two routes read: the coupon center shows what can be
 * claimed, and the paging route shows what the user already has. The other two change ownership,
 * by passing a coupon to a friend or by redeeming a code, and both check the request completely
 * before they hand anything over.
 */
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { checkCaptcha } from '../domain/accounts/loginChecks';
import { findPersonByLogin } from '../domain/accounts/people';
import { giveCoupon, toClaimableCoupon } from '../domain/promotions/coupons';
import { isRunning } from '../domain/promotions/promotion';
import {
  getUserCoupons,
  giveCouponToFriend,
  isExpiredOrVoid,
  isSpent,
  isUsable,
} from '../domain/promotions/userCoupons';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, nonEmptyText, oneOf, optional, parseFields } from '../parseFields';
import { getCurrentUser, requireUser } from '../session';

/** The coupon for each code. Only the first user who enters a code gets it. */
const COUPON_CODES: Record<string, number> = { KITCHEN300: 7007, Clean80: 7008, SMALL50: 7004 };

export function userCouponRoutes(app: FastifyInstance) {
  /** The coupons that users can claim in the coupon center. */
  app.get('/api/quorvel/coupon/all', (request) => {
    // The parsed values aren't used; this only rejects requests with another channel or a
    // malformed type.
    parseFields(request.query, { channel: oneOf(0), type: optional(integer) });
    const person = getCurrentUser(request);
    return app.state.coupons
      .filter((coupon) => coupon.isOffered && isRunning(coupon, app.state.now()))
      .map((coupon) => toClaimableCoupon(coupon, person));
  });

  app.get('/api/quorvel/buyer/promotion/paging', (request) => {
    const { usedState, status, type, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      usedState: optional(oneOf(0, 1)),
      status: optional(oneOf(-1)),
      type: optional(integer),
    });
    // `usedState` 0 wins over `status` -1. With neither of them, or with `usedState` 1, the usable
    // coupons are listed.
    const isWanted = usedState === 0 ? isSpent : status === -1 ? isExpiredOrVoid : isUsable;
    // Coupons of type qCode are listed only when that type is asked for. Any other type, or none,
    // gives all the remaining coupons without narrowing them further. Both filters run before
    // paginate, so pages are cut from matching rows only.
    const rows = getUserCoupons(app.state, requireUser(request))
      .filter(({ promotion }) => (promotion.type === PromotionType.qCode) === (type === PromotionType.qCode))
      .filter(({ userPromotion }) => isWanted(userPromotion));
    return paginate(rows, page);
  });

  app.post('/api/quorvel/coupon/give-away/v2', (request) => {
    const { userName, captcha, userPromotionId } = parseFields(request.query, {
      userName: nonEmptyText,
      captcha: nonEmptyText,
      userPromotionId: integer,
    });
    const giver = requireUser(request);
    // The captcha comes before the friend's lookup, so a wrong one fails without revealing whether
    // the account exists.
    checkCaptcha(captcha);
    const friend = findPersonByLogin(app.state.people, userName);
    if (!friend) throw new HttpError(400, '该用户不存在');
    giveCouponToFriend(app.state, giver, friend, userPromotionId);
    return true;
  });

  app.post('/api/quorvel/coupon/sendment/receive-by-code', (request) => {
    const person = requireUser(request);
    const { id, code } = parseFields(request.query, { id: integer, code: nonEmptyText });
    if (id !== person.id) throw new HttpError(403, '只能为自己领取优惠券');
    // An unknown code yields undefined, which equals no promotion id, so it ends in the 400 below.
    const coupon = app.state.coupons.find(({ promotion }) => promotion.id === COUPON_CODES[code]);
    if (!coupon) throw new HttpError(400, '券码不存在，请核对后再输入');
    // Looks through the coupons of all owners, not just this person's, which makes a code usable
    // once overall. It has to run before giveCoupon, which receives the same code.
    if (coupon.ownedCoupons.some(({ source }) => source === code)) throw new HttpError(400, '该券码已被领取');
    giveCoupon(coupon, person.id, code);
    return true;
  });
}
