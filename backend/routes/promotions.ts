/*
 * Serves what the app shows about the promotions of an item, and takes bookings. The item route
 * gathers campaigns, shop offers, gifts, coupons and the seller's commission from app.state into
 * one answer, fitted to the current user if there is one. The combination and gift routes look up
 * one offer and expand it for a delivery region. The booking route writes to the state: it records
 * the person in the campaign's bookings and gives out the promised coupons.
 */
import type { ItemPromotions } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { isEmployee, type Person } from '../domain/accounts/people';
import { findGoods, type Goods } from '../domain/catalog/catalog';
import { TEST_ITEMS } from '../domain/catalog/testItems';
import { getProductCommission } from '../domain/commissions/productCommissions';
import { findCampaigns, toSkuPromotion } from '../domain/promotions/campaigns';
import { findOfferedCoupons, giveCoupon, toClaimableCoupon } from '../domain/promotions/coupons';
import { toCombination, toGiftItems } from '../domain/promotions/offers';
import { isCovered, isRunning, isWarmingUp } from '../domain/promotions/promotion';
import { getDeliveryRegion } from '../domain/regions';
import { HttpError } from '../httpError';
import { appChannel, integer, oneOf, optional, parseFields, text } from '../parseFields';
import { getCurrentUser, requireUser } from '../session';
import type { BackendState } from '../state';

const CHANNEL = { channel: appChannel };

/** Returns the commission that the user earns for selling this item. */
function getCommission(state: BackendState, person: Person | undefined, goods: Goods) {
  const isStaff = !!person && isEmployee(person);
  const isPartner = !!person?.extra.o2oShopId;
  // For a guest, person is undefined, so none of the three conditions holds and commissionInfos
  // stays empty.
  const earns = isStaff || isPartner || person?.isRetailer;
  return {
    isLoginAndLdap: isStaff,
    isRetailer: !!person?.isRetailer,
    showO2oCommissionRate: isPartner,
    commissionInfos: earns
      ? [{ type: 'item' as const, id: goods.item.id, ...getProductCommission(state, person, goods) }]
      : [],
  };
}

export function promotionRoutes(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/quorvel/item/:id/full-promotion', (request): ItemPromotions => {
    parseFields(request.query, CHANNEL);
    const { campaigns, shopOffers, giftOffers, combinations, coupons, catalog } = app.state;
    const goods = findGoods(catalog, integer(request.params.id, 'id'));
    const itemId = goods.item.id;
    const person = getCurrentUser(request);
    // Read once, so that running and warming-up campaigns are judged at the same moment.
    const now = app.state.now();

    // The order of this list matters: the first running campaign supplies
    // skuPricesByDefaultPromotion, and the first one that is warming up becomes
    // warmupSkuPromotion.
    const own = findCampaigns(campaigns, itemId, person);
    const running = own.filter((campaign) => isRunning(campaign, now));
    const warmup = own.find((campaign) => isWarmingUp(campaign, now));
    const gift = giftOffers.find((offer) => isCovered(offer, itemId));
    const offered = findOfferedCoupons(coupons, itemId).map((coupon) => toClaimableCoupon(coupon, person));
    // With no running campaign, slice(0, 1) is empty and so is skuPricesByDefaultPromotion;
    // otherwise each SKU gets an entry naming the first campaign. A missing gift is an empty
    // object, while a missing warm-up is null, so clients have to test them differently.
    return {
      skuPromotions: running.map((campaign) => toSkuPromotion(app.state, campaign, goods, person)),
      skuPricesByDefaultPromotion: running.slice(0, 1).flatMap(({ promotion }) =>
        goods.skus.map(({ id }) => ({
          skuId: id,
          promotionId: promotion.id,
          promotionType: promotion.type,
        })),
      ),
      warmupSkuPromotion: warmup ? toSkuPromotion(app.state, warmup, goods, person) : null,
      gitftPromotion: gift ? { promotion: gift.promotion, skuWithPromotions: [] } : {},
      shopPromotions: [...shopOffers, ...combinations]
        .filter((offer) => isCovered(offer, itemId))
        .map(({ promotion }) => promotion),
      itemCoupons: offered.filter(({ promotion }) => promotion.type === PromotionType.itemCoupon),
      shopCoupons: offered.filter(({ promotion }) => promotion.type === PromotionType.orderCoupon),
      ...getCommission(app.state, person, goods),
      ...(itemId === TEST_ITEMS.reviewCashBack && {
        commentPromotion: { behaviorParams: { refundFee: 2000 } },
      }),
    };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/freemix-promotion/item/:id', (request) => {
    const { addressId } = parseFields(request.query, { ...CHANNEL, addressId: optional(integer) });
    const itemId = integer(request.params.id, 'id');
    const combination = app.state.combinations.find((offer) => isCovered(offer, itemId));
    // An item without a combination is a normal case here and gets an empty object. The route
    // below asks for a combination by its ID and answers 404 instead.
    return combination ? toCombination(app.state, combination, getDeliveryRegion(addressId)) : {};
  });

  app.get('/api/quorvel/freemix-promotion/promotion', (request) => {
    const query = parseFields(request.query, {
      ...CHANNEL,
      promotionId: integer,
      addressId: optional(integer),
    });
    const combination = app.state.combinations.find(({ promotion }) => promotion.id === query.promotionId);
    if (!combination) throw new HttpError(404, '活动已结束');
    return toCombination(app.state, combination, getDeliveryRegion(query.addressId));
  });

  app.get('/api/quorvel/gift-promotion/gift-items', (request) => {
    const query = parseFields(request.query, {
      itemId: integer,
      promotionId: integer,
      addressId: optional(integer),
      receiverInfoId: optional(integer),
    });
    const offer = app.state.giftOffers.find(({ promotion }) => promotion.id === query.promotionId);
    // The promotion ID alone isn't enough: an offer that doesn't cover the item is refused like an
    // unknown one.
    if (!offer || !isCovered(offer, query.itemId)) throw new HttpError(400, '该商品没有此赠品活动');
    return toGiftItems(app.state, offer, getDeliveryRegion(query.addressId));
  });

  /** Books an item (fields in the query), or sets a reminder for a flash sale (fields in the body). */
  app.post('/api/booking-promotion/buyer/create', (request) => {
    const person = requireUser(request);
    // The body is spread last, so its fields win over query fields of the same name. A missing
    // body adds nothing.
    const { promotionId, skuId, phoneNumber } = parseFields(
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
    // The item ID is the SKU ID without its last two digits: SKU 123456 belongs to item 1234.
    if (!campaign || !isCovered(campaign, Math.floor(skuId / 100))) throw new HttpError(400, '活动不存在');
    if (!/^1\d{10}$/.test(phoneNumber)) throw new HttpError(400, '请输入正确的手机号');
    // Bookings are keyed by person ID, so each person can book once per campaign, whichever SKU
    // was chosen.
    if (campaign.bookings.has(person.id)) throw new HttpError(400, '您已预约过该商品');
    // Without a bookingEndAt, booking closes when the promotion starts. The closing moment itself
    // is still accepted.
    const closesAt = campaign.promotion.extra.bookingEndAt ?? campaign.promotion.startAt;
    if (app.state.now() > closesAt) throw new HttpError(400, '预约已结束');
    // Comes after the checks above, so a request they refuse leaves no booking.
    campaign.bookings.set(person.id, app.state.now());
    // The parameter holds a JSON array as text: '[31,32]' promises two coupons, and a missing
    // value promises none. IDs that match no coupon in the state are passed over.
    const promised: number[] = JSON.parse(campaign.promotion.behaviorParams.couponPromotionIds ?? '[]');
    for (const coupon of app.state.coupons)
      if (promised.includes(coupon.promotion.id)) giveCoupon(coupon, person.id);
    return true;
  });
}
