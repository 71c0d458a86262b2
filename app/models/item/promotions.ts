import { type Id, sameId } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { getCurrentChoice } from 'app/domain/item/choice';
import type { FreemixPromotion, ItemPromotions } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getCartGifts } from 'app/services/cart';
import { receiveCoupon } from 'app/services/coupons';
import * as service from 'app/services/item';
import { selectItemEntry, selectRegionId, storeItem, waitForRegion } from './currentItem';
import { emptyPromotions } from './entry';
import { loadPromotions } from './loadItem';

export interface PromotionActions {
  /**
   * Loads the promotions of an item again. Set `shouldClear` after another user has logged in, to remove the previous
   * user's promotions immediately.
   */
  'item/getPromotions': Action<{ payload: { itemId: Id; shouldClear?: boolean } }, ItemPromotions>;
  /** Loads the bundle, gifts and coupons that the promotions refer to. */
  'item/rePromotionRelated': Action<{ payload: { itemId: Id; promotions: ItemPromotions } }>;
  /** Loads the coupons that the buyer gets for a purchase. `promotions` are their IDs, joined by commas. */
  'item/getCouponInfo': Action<{ payload: { itemId: Id; promotions: string } }>;
  /** Loads the coupons that the user gets for booking the item. */
  'item/getOrderCoupon': Action<{ payload: { itemId: Id; promotionIds: string } }>;
  /** Loads the bundle that contains the item. */
  'item/getMatchPromotionsData': Action<{ payload: { itemId: Id } }, FreemixPromotion>;
  /** Loads a bundle by the ID of its promotion. */
  'item/getFreemix': Action<{ payload: { promotionId: Id } }, FreemixPromotion>;
  'item/getItemGifts': Action<{ payload: { itemId: Id; promotionId: Id } }>;
  'item/receiveCoupon': Action<{ payload: { itemId: Id; couponId: Id } }>;
}

/** IDs of the coupons that the user gets for booking the item. */
function getBookingCouponIds({ skuPricesByDefaultPromotion: [first], skuPromotions }: ItemPromotions) {
  if (first?.promotionType !== PromotionType.booking) return undefined;
  const booking = skuPromotions.find(({ promotion }) => sameId(promotion.id, first.promotionId));
  return parseJson<number[]>(booking?.promotion.behaviorParams?.couponPromotionIds, []);
}

function* storePromotions(itemId: Id, promotions: ItemPromotions): SagaGenerator {
  const current = yield* selectItemEntry(itemId);
  if (!current) return;
  const { item, selectedSku, selectedQuantity } = current;
  const choice = getCurrentChoice(item, selectedSku, promotions, selectedQuantity);
  yield* storeItem(itemId, { promotions, ...choice });
}

export const promotionEffects: EffectsOf<PromotionActions> = {
  *getPromotions({ payload: { itemId, shouldClear = false } }) {
    if (shouldClear) yield* storePromotions(itemId, emptyPromotions);
    const isNewest = trackLatestRun(`item/getPromotions ${itemId}`);
    const { promotions, diffTime } = yield* call(loadPromotions, itemId);
    if (!(yield* selectItemEntry(itemId)) || !isNewest()) return promotions;
    yield* storeItem(itemId, { diffTime });
    yield* storePromotions(itemId, promotions);
    yield* put({ type: 'item/rePromotionRelated', payload: { itemId, promotions } });
    return promotions;
  },

  *rePromotionRelated({ payload: { itemId, promotions } }) {
    const { shopPromotions, gitftPromotion } = promotions;
    if (shopPromotions.some(({ type }) => type === PromotionType.combination)) {
      yield* put({ type: 'item/getMatchPromotionsData', payload: { itemId } });
    }
    const giftPromotionId = gitftPromotion.promotion?.id;
    if (giftPromotionId) {
      yield* put({ type: 'item/getItemGifts', payload: { itemId, promotionId: giftPromotionId } });
    }
    const couponPromotionIds = shopPromotions
      .filter(({ type }) => type === PromotionType.couponsBack)
      .flatMap(({ behaviorParams }) => behaviorParams?.promotionIds ?? []);
    if (couponPromotionIds.length > 0) {
      yield* put({
        type: 'item/getCouponInfo',
        payload: { itemId, promotions: couponPromotionIds.join(',') },
      });
    } else {
      yield* storeItem(itemId, { couponsInfo: [] });
    }
    const bookingCouponIds = getBookingCouponIds(promotions);
    if (bookingCouponIds?.length) {
      yield* put({
        type: 'item/getOrderCoupon',
        payload: { itemId, promotionIds: bookingCouponIds.join(',') },
      });
    } else if (bookingCouponIds) {
      yield* storeItem(itemId, { orderCoupon: [] });
    }
  },

  *getCouponInfo({ payload: { itemId, promotions } }) {
    yield* storeItem(itemId, { couponsInfo: yield* call(service.getCouponInfo, promotions) });
  },
  *getOrderCoupon({ payload: { itemId, promotionIds } }) {
    yield* storeItem(itemId, { orderCoupon: yield* call(service.getCouponInfo, promotionIds) });
  },
  *getMatchPromotionsData({ payload: { itemId } }) {
    const matchItemData = yield* call(service.getMatchPromotionsData, itemId, yield* waitForRegion());
    yield* storeItem(itemId, { matchItemData });
    return matchItemData;
  },
  *getFreemix({ payload: { promotionId } }) {
    return yield* call(service.getFreemix, promotionId, yield* waitForRegion());
  },
  *getItemGifts({ payload }) {
    // This may be a retry, and the user may have closed the item since.
    if (!(yield* selectItemEntry(payload.itemId))) return;
    const itemGifts = yield* call(getCartGifts, { ...payload, addressId: yield* selectRegionId() });
    yield* storeItem(payload.itemId, { itemGifts });
  },

  *receiveCoupon({ payload: { itemId, couponId } }) {
    yield* call(receiveCoupon, couponId);
    const promotions = (yield* selectItemEntry(itemId))?.promotions;
    if (!promotions) return;
    const received = (coupons: ItemPromotions['itemCoupons']) =>
      coupons.map((coupon) =>
        sameId(coupon.promotion.id, couponId) ? { ...coupon, hasReceived: true } : coupon,
      );
    const { itemCoupons, shopCoupons } = promotions;
    yield* storeItem(itemId, {
      promotions: { ...promotions, itemCoupons: received(itemCoupons), shopCoupons: received(shopCoupons) },
    });
  },
};
