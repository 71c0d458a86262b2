import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { appChannel, fields, idList, integer, nonEmptyText } from '../fields';
import { HttpError } from '../httpError';
import { linesOf } from '../records/cart';
import { CASES } from '../records/cases';
import { checkCaptcha } from '../records/checks';
import { claim, couponRow, couponsFor, handOut, PRESENTS } from '../records/coupons';
import { personByLogin } from '../records/people';
import { member, shopOf, visitor } from '../session';

export function couponCalls(app: FastifyInstance) {
  app.get('/api/coupon/find', (request) => {
    const { promotionIds } = fields(request.query, { promotionIds: idList, channel: appChannel });
    const person = visitor(request);
    return app.state.coupons
      .filter(({ promotion }) => promotionIds.includes(promotion.id))
      .map((coupon) => couponRow(coupon, person));
  });

  app.post<{ Params: { id: string } }>('/api/coupon/:id/receive', (request) => {
    const person = member(request);
    claim(app.state.coupons, integer(request.params.id, 'id'), person);
    return true;
  });

  app.get('/api/quorvel/coupon/for-cart', (request) => {
    fields(request.query, { channel: appChannel });
    const person = member(request);
    const items = linesOf(app.state, person.id, shopOf(request)).map(({ skuId }) => Math.floor(skuId / 100));
    const rows = [...new Set(items.flatMap((itemId) => couponsFor(app.state.coupons, itemId)))].map(
      (coupon) => couponRow(coupon, person),
    );
    return {
      itemCoupons: rows.filter(({ promotion }) => promotion.type === PromotionType.itemCoupon),
      shopCoupons: rows.filter(({ promotion }) => promotion.type === PromotionType.orderCoupon),
    };
  });

  /** Coupons that the mall gives for putting an item into the cart. */
  app.get('/api/quorvel/coupon/sendment/find-cart-coupons', (request) => {
    const { skuId } = fields(request.query, { skuId: integer });
    const person = member(request);
    if (Math.floor(skuId / 100) !== CASES.couponOnAdding) return [];
    const given = app.state.coupons.filter(
      (coupon) => PRESENTS.includes(coupon.promotion.id) && !couponRow(coupon, person).hasReceived,
    );
    for (const coupon of given) handOut(coupon, person.id);
    return given.map(({ promotion }) => promotion);
  });

  /** What gives coupons out by a word or a number: each leads to one coupon. */
  const sendments: Record<number, { couponId: number; word?: string }> = {
    9401: { couponId: 7001, word: '会员日快乐' },
    9402: { couponId: 7002 },
  };
  const sendmentOf = (id: number) => {
    const sendment = sendments[id];
    if (!sendment) throw new HttpError(400, 'coupon.sendment.invalid');
    return sendment;
  };

  app.post('/api/quorvel/coupon/sendment/receive-by-command', (request) => {
    const { id, command } = fields(request.query, { id: integer, command: nonEmptyText });
    const person = member(request);
    const { couponId, word } = sendmentOf(id);
    if (command.trim() !== word) throw new HttpError(400, '口令不正确');
    claim(app.state.coupons, couponId, person);
    return true;
  });

  app.post('/api/quorvel/coupon/sendment/receive-by-phonenum/v2', (request) => {
    const sent = fields(request.query, { id: integer, captcha: nonEmptyText, phoneNum: nonEmptyText });
    checkCaptcha(sent.captcha);
    const person = personByLogin(app.state.people, sent.phoneNum);
    if (!person) throw new HttpError(400, '该手机号尚未注册');
    claim(app.state.coupons, sendmentOf(sent.id).couponId, person);
    return true;
  });
}
