/*
 * Lists coupons and hands them out by direct claim, on adding a certain item to the cart, or
 * through forms on campaign pages. The routes share the coupons in `app.state.coupons`, and
 * `toClaimableCoupon` relates a coupon to a person, including whether it has been received. Claims
 * go through `claimCoupon`, while the cart gift uses `giveCoupon` after its own check for coupons
 * already received.
 */
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { checkCaptcha } from '../domain/accounts/loginChecks';
import { findPersonByLogin } from '../domain/accounts/people';
import { TEST_ITEMS } from '../domain/catalog/testItems';
import { getCartLines } from '../domain/checkout/cart';
import {
  claimCoupon,
  findOfferedCoupons,
  giveCoupon,
  toClaimableCoupon,
  WELCOME_COUPON_IDS,
} from '../domain/promotions/coupons';
import { HttpError } from '../httpError';
import { appChannel, idList, integer, nonEmptyText, parseFields } from '../parseFields';
import { getCurrentUser, getRequestedShopId, requireUser } from '../session';

export function couponRoutes(app: FastifyInstance) {
  app.get('/api/coupon/find', (request) => {
    const { promotionIds } = parseFields(request.query, { promotionIds: idList, channel: appChannel });
    // Uses the current user instead of requiring one, unlike the routes that claim coupons.
    const person = getCurrentUser(request);
    return app.state.coupons
      .filter(({ promotion }) => promotionIds.includes(promotion.id))
      .map((coupon) => toClaimableCoupon(coupon, person));
  });

  app.post<{ Params: { id: string } }>('/api/coupon/:id/receive', (request) => {
    const person = requireUser(request);
    claimCoupon(app.state.coupons, integer(request.params.id, 'id'), person);
    return true;
  });

  app.get('/api/quorvel/coupon/for-cart', (request) => {
    parseFields(request.query, { channel: appChannel });
    const person = requireUser(request);
    // The item ID is the SKU ID without its last two digits: SKU 9030102 belongs to item 90301.
    const items = getCartLines(app.state, person.id, getRequestedShopId(request)).map(({ skuId }) =>
      Math.floor(skuId / 100),
    );
    // Several items can offer the same coupon, and the set keeps it once. It compares objects by
    // identity, so this relies on `findOfferedCoupons` returning the same object for each item.
    const rows = [...new Set(items.flatMap((itemId) => findOfferedCoupons(app.state.coupons, itemId)))].map(
      (coupon) => toClaimableCoupon(coupon, person),
    );
    return {
      itemCoupons: rows.filter(({ promotion }) => promotion.type === PromotionType.itemCoupon),
      shopCoupons: rows.filter(({ promotion }) => promotion.type === PromotionType.orderCoupon),
    };
  });

  /** Gives the user coupons for adding certain items to the cart, and returns them. */
  app.get('/api/quorvel/coupon/sendment/find-cart-coupons', (request) => {
    const { skuId } = parseFields(request.query, { skuId: integer });
    const person = requireUser(request);
    if (Math.floor(skuId / 100) !== TEST_ITEMS.couponOnAdding) return [];
    // Collects the coupons before any is given. The response needs this list, and checking
    // `hasReceived` afterwards would no longer show which ones are new.
    const given = app.state.coupons.filter(
      (coupon) =>
        WELCOME_COUPON_IDS.includes(coupon.promotion.id) && !toClaimableCoupon(coupon, person).hasReceived,
    );
    for (const coupon of given) giveCoupon(coupon, person.id);
    return given.map(({ promotion }) => promotion);
  });

  /** Coupons for the forms on campaign pages. Users have to enter the `word` or, if there is none, a mobile number. */
  const sendments: Record<number, { couponId: number; word?: string }> = {
    9401: { couponId: 7001, word: '会员日快乐' },
    9402: { couponId: 7002 },
  };
  const sendmentOf = (id: number) => {
    // An unknown ID ends in a 400 error, so callers can read the fields of the result directly.
    const sendment = sendments[id];
    if (!sendment) throw new HttpError(400, 'coupon.sendment.invalid');
    return sendment;
  };

  app.post('/api/quorvel/coupon/sendment/receive-by-command', (request) => {
    const { id, command } = parseFields(request.query, { id: integer, command: nonEmptyText });
    const person = requireUser(request);
    const { couponId, word } = sendmentOf(id);
    // Spaces around the entered words don't matter. A form without a `word`, such as 9402, rejects
    // every command, because no text equals undefined.
    if (command.trim() !== word) throw new HttpError(400, '口令不正确');
    claimCoupon(app.state.coupons, couponId, person);
    return true;
  });

  app.post('/api/quorvel/coupon/sendment/receive-by-phonenum/v2', (request) => {
    const sent = parseFields(request.query, { id: integer, captcha: nonEmptyText, phoneNum: nonEmptyText });
    // The captcha is checked before the lookup, so a wrong one doesn't reveal whether the number
    // is registered.
    checkCaptcha(sent.captcha);
    // The coupon goes to the account found by the phone number. The route doesn't ask for a
    // logged-in user.
    const person = findPersonByLogin(app.state.people, sent.phoneNum);
    if (!person) throw new HttpError(400, '该手机号尚未注册');
    claimCoupon(app.state.coupons, sendmentOf(sent.id).couponId, person);
    return true;
  });
}
