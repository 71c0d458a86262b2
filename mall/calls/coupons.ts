/*
 * Finds, claims and gives coupons for the person who asks. Lookup by promotion id works from a
 * visitor, the other calls from a member. Coupons live in `app.state.coupons`, and giving one on
 * adding to the cart writes the member into its `holders`, which keeps it from being given to them
 * twice.
 */
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { fields, ids, oneOf, whole } from '../fields';
import { linesOf } from '../records/cart';
import { CASES } from '../records/cases';
import { claim, couponRow, couponsFor } from '../records/coupons';
import { member, shopOf, visitor } from '../session';

export function couponCalls(app: FastifyInstance) {
  app.get('/api/coupon/find', (request) => {
    const { promotionIds } = fields(request.query, { promotionIds: ids, channel: oneOf(4) });
    const person = visitor(request);
    return app.state.coupons
      .filter(({ promotion }) => promotionIds.includes(promotion.id))
      .map((coupon) => couponRow(coupon, person));
  });

  app.post<{ Params: { id: string } }>('/api/coupon/:id/receive', (request) => {
    const person = member(request);
    claim(app.state.coupons, whole(request.params.id, 'id'), person);
    return true;
  });

  app.get('/api/quorvel/coupon/for-cart', (request) => {
    fields(request.query, { channel: oneOf(4) });
    const person = member(request);
    // The item id is the sku id without its last two digits: 12345 gives 123.
    const items = linesOf(app.state, person.id, shopOf(request)).map(({ skuId }) => Math.floor(skuId / 100));
    // A coupon that fits several items in the cart is found once per item; the set leaves one of
    // it.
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
    const { skuId } = fields(request.query, { skuId: whole });
    const person = member(request);
    if (Math.floor(skuId / 100) !== CASES.couponOnAdding) return [];
    // `filter` has built its list before the loop adds the member to `holders`, so this call still
    // answers the coupons, and the next one no longer finds them.
    const given = app.state.coupons.filter(({ isOffered, holders }) => !isOffered && !holders.has(person.id));
    for (const { holders } of given) holders.add(person.id);
    return given.map(({ promotion }) => promotion);
  });
}
