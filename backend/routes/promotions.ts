import type { ItemPromotions } from 'app/records/promotion';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { appChannel, fields, integer, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { campaignsOf, skuPromotion } from '../records/campaigns';
import { CASES } from '../records/cases';
import { type Goods, goodsById } from '../records/catalogue';
import { couponRow, couponsFor, handOut } from '../records/coupons';
import { combinationOf, giftItems } from '../records/offers';
import { isEmployee, type Person } from '../records/people';
import { productCommission } from '../records/productCommissions';
import { isCovered, isRunning, isWarmingUp } from '../records/promotion';
import { deliveryRegion } from '../records/regions';
import { member, visitor } from '../session';
import type { MallState } from '../state';

const CHANNEL = { channel: appChannel };

/** What the one who asks earns by selling an item. */
function commissionOf(state: MallState, person: Person | undefined, goods: Goods) {
  const isStaff = !!person && isEmployee(person);
  const isPartner = !!person?.extra.o2oShopId;
  const earns = isStaff || isPartner || person?.isRetailer;
  return {
    isLoginAndLdap: isStaff,
    isRetailer: !!person?.isRetailer,
    showO2oCommissionRate: isPartner,
    commissionInfos: earns
      ? [{ type: 'item' as const, id: goods.item.id, ...productCommission(state, person, goods) }]
      : [],
  };
}

export function promotionCalls(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/quorvel/item/:id/full-promotion', (request): ItemPromotions => {
    fields(request.query, CHANNEL);
    const { campaigns, shopOffers, giftOffers, combinations, coupons, catalogue } = app.state;
    const goods = goodsById(catalogue, integer(request.params.id, 'id'));
    const itemId = goods.item.id;
    const person = visitor(request);
    const now = app.state.now();

    const own = campaignsOf(campaigns, itemId, person);
    const running = own.filter((campaign) => isRunning(campaign, now));
    const warmup = own.find((campaign) => isWarmingUp(campaign, now));
    const gift = giftOffers.find((offer) => isCovered(offer, itemId));
    const offered = couponsFor(coupons, itemId).map((coupon) => couponRow(coupon, person));
    return {
      skuPromotions: running.map((campaign) => skuPromotion(app.state, campaign, goods, person)),
      skuPricesByDefaultPromotion: running.slice(0, 1).flatMap(({ promotion }) =>
        goods.skus.map(({ id }) => ({
          skuId: id,
          promotionId: promotion.id,
          promotionType: promotion.type,
        })),
      ),
      warmupSkuPromotion: warmup ? skuPromotion(app.state, warmup, goods, person) : null,
      gitftPromotion: gift ? { promotion: gift.promotion, skuWithPromotions: [] } : {},
      shopPromotions: [...shopOffers, ...combinations]
        .filter((offer) => isCovered(offer, itemId))
        .map(({ promotion }) => promotion),
      itemCoupons: offered.filter(({ promotion }) => promotion.type === PromotionType.itemCoupon),
      shopCoupons: offered.filter(({ promotion }) => promotion.type === PromotionType.orderCoupon),
      ...commissionOf(app.state, person, goods),
      ...(itemId === CASES.reviewCashBack && { commentPromotion: { behaviorParams: { refundFee: 2000 } } }),
    };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/freemix-promotion/item/:id', (request) => {
    const { addressId } = fields(request.query, { ...CHANNEL, addressId: optional(integer) });
    const itemId = integer(request.params.id, 'id');
    const combination = app.state.combinations.find((offer) => isCovered(offer, itemId));
    return combination ? combinationOf(app.state, combination, deliveryRegion(addressId)) : {};
  });

  app.get('/api/quorvel/freemix-promotion/promotion', (request) => {
    const asked = fields(request.query, { ...CHANNEL, promotionId: integer, addressId: optional(integer) });
    const combination = app.state.combinations.find(({ promotion }) => promotion.id === asked.promotionId);
    if (!combination) throw new HttpError(404, '活动已结束');
    return combinationOf(app.state, combination, deliveryRegion(asked.addressId));
  });

  app.get('/api/quorvel/gift-promotion/gift-items', (request) => {
    const asked = fields(request.query, {
      itemId: integer,
      promotionId: integer,
      addressId: optional(integer),
      receiverInfoId: optional(integer),
    });
    const offer = app.state.giftOffers.find(({ promotion }) => promotion.id === asked.promotionId);
    if (!offer || !isCovered(offer, asked.itemId)) throw new HttpError(400, '该商品没有此赠品活动');
    return giftItems(app.state, offer, deliveryRegion(asked.addressId));
  });

  /** Books a booking promotion (sent as query) or a reminder for a flash sale (sent as form). */
  app.post('/api/booking-promotion/buyer/create', (request) => {
    const person = member(request);
    const { promotionId, skuId, phoneNumber } = fields(
      { ...(request.query as object), ...(request.body as object | undefined) },
      {
        ...CHANNEL,
        promotionId: integer,
        skuId: integer,
        phoneNumber: text,
        email: optional(text),
        quantity: optional(oneOf(1)),
      },
    );
    const campaign = app.state.campaigns.find(({ promotion }) => promotion.id === promotionId);
    if (!campaign || !isCovered(campaign, Math.floor(skuId / 100))) throw new HttpError(400, '活动不存在');
    if (!/^1\d{10}$/.test(phoneNumber)) throw new HttpError(400, '请输入正确的手机号');
    if (campaign.booked.has(person.id)) throw new HttpError(400, '您已预约过该商品');
    const closesAt = campaign.promotion.extra.bookingEndAt ?? campaign.promotion.startAt;
    if (app.state.now() > closesAt) throw new HttpError(400, '预约已结束');
    campaign.booked.set(person.id, app.state.now());
    const promised: number[] = JSON.parse(campaign.promotion.behaviorParams.couponPromotionIds ?? '[]');
    for (const coupon of app.state.coupons)
      if (promised.includes(coupon.promotion.id)) handOut(coupon, person.id);
    return true;
  });
}
