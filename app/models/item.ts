import { Toast } from 'app/components/kit/Toast';
import { type Id, sameId } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, putAndWait, select, take } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { newestRun } from 'app/core/store/newestRun';
import { getCartGifts } from 'app/services/cart';
import type {
  CommentRow,
  FreemixPromotion,
  ItemForView,
  ItemPromotions,
  Paging,
  Sku,
  ValueAddedOffer,
} from 'app/services/catalogRecords';
import * as service from 'app/services/item';
import type { RootState } from '.';
import { currentChoice, skuToSelect } from './itemChoice';
import { type ItemEntry, newItemEntry, noPromotions } from './itemEntry';

export interface ItemState {
  /** One entry for each open item screen, the newest last. Screens of one item show the same. */
  itemStack: ItemEntry[];
}

type Fields = Partial<Omit<ItemEntry, 'key' | 'itemId'>>;

export interface ItemActions {
  'item/initItem': Action<{ payload: { itemId: Id; key: string; preloaded?: Fields } }>;
  'item/unMountItem': Action<{ payload: { key: string } }>;
  'item/getItemInfo': Action<{ payload: { itemId: Id; regionId: Id } }>;
  'item/againInitItem': Action<{ payload: { itemId: Id; regionId: Id } }>;
  'item/setSelectedSku': Action<{ payload: { itemId: Id; selectedSku: Sku } }>;
  'item/setSelectedQuantity': Action<{ payload: { itemId: Id; selectedQuantity: number } }>;
  'item/getPromotions': Action<{ payload: { itemId: Id } }, ItemPromotions>;
  'item/rePromotionRelated': Action<{ payload: { itemId: Id; promotions: ItemPromotions } }>;
  'item/getCouponInfo': Action<{ payload: { itemId: Id; promotions: string } }>;
  'item/getOrderCoupon': Action<{ payload: { itemId: Id; promotionIds: string } }>;
  'item/getMatchPromotionsData': Action<{ payload: { itemId: Id } }>;
  'item/getFreemix': Action<{ payload: { promotionId: Id } }, FreemixPromotion>;
  'item/getItemGifts': Action<{ payload: { itemId: Id; promotionId: Id } }>;
  'item/receiveCoupon': Action<{ payload: { itemId: Id; couponId: Id } }>;
  'item/orderItem': Action<{ payload: service.Booking & { itemId: Id } }>;
  'item/arrivalItem': Action<{ payload: service.Reminder }>;
  'item/cutPriceItem': Action<{ payload: service.Reminder & { price: number } }>;
  'item/panicBuyingItem': Action<{ payload: service.Booking }>;
  'item/getCommentsInfo': Action<{ payload: { itemId: Id } }>;
  'item/getCommentsTagsList': Action<{ payload: { itemId: Id } }>;
  'item/getCommentsList': Action<{ payload: service.CommentsQuery }, Paging<CommentRow>>;
  'item/getArbitrageCertificate': Action<{ payload: { skuId: Id } }, unknown>;
  'item/checkIntegral': Action<{ payload: { skuId: Id } }, boolean>;
  'item/success': Action<{ payload: { itemId: Id } & Fields }>;
  'item/pushItem': Action<{ payload: { itemId: Id; key: string; preloaded?: Fields } }>;
  'item/popItem': Action<{ payload: { key: string } }>;
}

/** The state of an open item. */
export const getCurrentItem = ({ item }: RootState, itemId: Id): ItemEntry | undefined =>
  item.itemStack.find((entry) => sameId(entry.itemId, itemId));

const POINTS_TYPES = [5, 7];
const VALUE_ADDED_TYPE = 6;
/** Gifts and value-added services have no services of their own. */
const TYPES_WITHOUT_SERVICES = [3, VALUE_ADDED_TYPE];
const REMINDER_TOAST_SECONDS = 1;

const store = (itemId: Id, fields: Fields) => put({ type: 'item/success', payload: { itemId, ...fields } });

const regionNow = () => select(({ shop }) => shop.regionId);

function* regionSettled() {
  while (!(yield* select(({ shop }) => shop.initialize))) yield* take('shop/success');
  return yield* regionNow();
}

function servicesOf({ item }: ItemForView, sku: Sku | null): Promise<ValueAddedOffer[][]> {
  const hasServices = sku && !TYPES_WITHOUT_SERVICES.includes(item.type ?? 0);
  return hasServices ? service.getExtensionInfo(sku.id) : Promise.resolve([]);
}

async function videoOf({ item }: ItemForView) {
  const videoId = item.extra?.videoId;
  return videoId ? service.getVideoInfo(videoId).catch(() => ({})) : {};
}

/** Points items are exchanged, not sold: they have neither promotions nor reviews. */
function* openPointsItem(itemId: Id, regionId: Id, item: ItemForView) {
  const stock = yield* call(service.getIntegralStock, itemId);
  const skus = item.skus.map(
    (sku): Sku => ({ ...sku, ...stock.find(({ skuId }) => sameId(skuId, sku.id)), isArbitrage: true }),
  );
  const withStock = { ...item, skus };
  const selectedSku = skuToSelect(withStock);
  const [videoInfo, extensionList] = yield* call(() =>
    Promise.all([videoOf(item), servicesOf(withStock, selectedSku)]),
  );
  yield* store(itemId, {
    item: withStock,
    regionId,
    isArbitrage: true,
    selectedSku,
    promotions: noPromotions,
    videoInfo,
    extensionList,
    ...currentChoice(withStock, selectedSku, noPromotions),
  });
}

function* openSoldItem(itemId: Id, regionId: Id, item: ItemForView) {
  const selectedSku = skuToSelect(item);
  const isValueAdded = item.item.type === VALUE_ADDED_TYPE;
  yield* put({ type: 'item/againInitItem', payload: { itemId, regionId } });
  const [videoInfo, extensionList, priced] = yield* call(() =>
    Promise.all([
      videoOf(item),
      servicesOf(item, selectedSku),
      isValueAdded ? undefined : Promise.all([service.getPromotions(itemId), service.getDiffTime()]),
    ]),
  );
  const [promotions, diffTime] = priced ?? [noPromotions, undefined];
  yield* store(itemId, {
    item,
    regionId,
    isArbitrage: false,
    selectedSku,
    promotions,
    ...(diffTime !== undefined && { diffTime }),
    videoInfo,
    extensionList,
    ...currentChoice(item, selectedSku, promotions),
  });
  yield* put({ type: 'item/rePromotionRelated', payload: { itemId, promotions } });
}

export const item = createModel({
  namespace: 'item',
  state: { itemStack: [] },
  reducers: {
    success: ({ itemStack }, { payload: { itemId, ...fields } }) => ({
      itemStack: itemStack.map((entry) => (sameId(entry.itemId, itemId) ? { ...entry, ...fields } : entry)),
    }),
    pushItem: ({ itemStack }, { payload: { itemId, key, preloaded } }) => {
      const open = itemStack.find((entry) => sameId(entry.itemId, itemId));
      const entry = open ? { ...open, key } : { ...newItemEntry(key, itemId), ...preloaded };
      return { itemStack: [...itemStack, entry] };
    },
    popItem: ({ itemStack }, { payload: { key } }) => ({
      itemStack: itemStack.filter((entry) => entry.key !== key),
    }),
  },
  effects: {
    *initItem({ payload }) {
      const { itemId, key } = payload;
      if (!(yield* select((state) => state.item.itemStack.some((entry) => entry.key === key)))) {
        yield* put({ type: 'item/pushItem', payload });
      }
      const regionId = yield* regionSettled();
      let loaded: ItemForView;
      try {
        loaded = yield* call(service.getItem, itemId, regionId);
      } catch (failure) {
        const refused = failure instanceof service.ItemRefused;
        yield* store(itemId, { getItemError: true, getItemMsg: refused ? readable(failure.message) : '' });
        if (refused) return;
        throw failure;
      }
      yield* store(itemId, { getItemError: false, getItemMsg: '' });
      const open = POINTS_TYPES.includes(loaded.item.type ?? 0) ? openPointsItem : openSoldItem;
      yield* open(itemId, regionId, loaded);
    },

    *unMountItem({ payload }) {
      yield* put({ type: 'item/popItem', payload });
      const below = yield* select((state) => state.item.itemStack.at(-1));
      const regionId = yield* regionNow();
      if (below?.regionId && !sameId(below.regionId, regionId)) {
        yield* put({ type: 'item/getItemInfo', payload: { itemId: below.itemId, regionId } });
      }
    },

    *getItemInfo({ payload: { itemId, regionId } }) {
      const isNewest = newestRun(`delivery ${itemId}`);
      const entry = () => select((state) => getCurrentItem(state, itemId));
      while ((yield* entry())?.selectedSku === null) yield* take('item/success', 'item/popItem');
      const [forView, deliveryDesc] = yield* call(() =>
        Promise.all([service.getItemInfo(itemId, regionId), service.getDeliveryDesc({ itemId, regionId })]),
      );
      const current = yield* entry();
      if (!current || !isNewest()) return;
      const loaded = { ...current.item, ...forView };
      const selectedSku = skuToSelect(loaded, current.selectedSku?.id);
      yield* store(itemId, {
        item: loaded,
        deliveryDesc,
        regionId,
        selectedSku,
        ...currentChoice(loaded, selectedSku, current.promotions, current.selectedQuantity),
      });
    },

    /** What stands further down the screen. Each part that arrives is shown, whatever happens to the others. */
    *againInitItem({ payload: { itemId, regionId } }) {
      const isNewestDelivery = newestRun(`delivery ${itemId}`);
      const parts = yield* call(() =>
        Promise.allSettled<Fields>([
          service
            .getDeliveryDesc({ itemId, regionId })
            .then((deliveryDesc) => (isNewestDelivery() ? { deliveryDesc } : {})),
          service.getRecommendations(itemId).then((recommendations) => ({ recommendations })),
          service.getAdvertisement(itemId).then((advertisement) => ({ advertisement })),
          service.getCommentsList({ itemId }).then((commentsList) => ({ commentsList })),
          service.getCommentsInfo(itemId).then((commentsInfo) => ({ commentsInfo })),
          service.getCommentBest(itemId).then((commentBest) => ({ commentBest })),
          service.getCommentsTags(itemId).then((commentsTagsList) => ({ commentsTagsList })),
        ]),
      );
      yield* store(
        itemId,
        Object.assign({}, ...parts.map((part) => (part.status === 'fulfilled' ? part.value : {}))),
      );
      const failed = parts.find((part) => part.status === 'rejected');
      if (failed) throw failed.reason;
    },

    *setSelectedSku({ payload: { itemId, selectedSku } }) {
      const entry = () => select((state) => getCurrentItem(state, itemId));
      const current = yield* entry();
      if (!current) return;
      const { item: loaded, promotions, selectedQuantity } = current;
      yield* store(itemId, {
        selectedSku,
        extensionList: [],
        ...currentChoice(loaded, selectedSku, promotions, selectedQuantity),
      });
      const extensionList = yield* call(servicesOf, loaded, selectedSku);
      if (sameId((yield* entry())?.selectedSku?.id, selectedSku.id)) yield* store(itemId, { extensionList });
    },

    *setSelectedQuantity({ payload: { itemId, selectedQuantity } }) {
      yield* store(itemId, { selectedQuantity });
    },

    *getPromotions({ payload: { itemId } }) {
      const isNewest = newestRun(`item/getPromotions ${itemId}`);
      const [promotions, diffTime] = yield* call(() =>
        Promise.all([service.getPromotions(itemId), service.getDiffTime()]),
      );
      const current = yield* select((state) => getCurrentItem(state, itemId));
      if (!current || !isNewest()) return promotions;
      const { item: loaded, selectedSku, selectedQuantity } = current;
      yield* store(itemId, {
        promotions,
        diffTime,
        ...currentChoice(loaded, selectedSku, promotions, selectedQuantity),
      });
      yield* put({ type: 'item/rePromotionRelated', payload: { itemId, promotions } });
      return promotions;
    },

    /** Loads what the promotions refer to. */
    *rePromotionRelated({ payload: { itemId, promotions } }) {
      const {
        shopPromotions = [],
        gitftPromotion,
        skuPricesByDefaultPromotion = [],
        skuPromotions,
      } = promotions;
      if (shopPromotions.some(({ type }) => type === 30)) {
        yield* put({ type: 'item/getMatchPromotionsData', payload: { itemId } });
      }
      const giftPromotionId = gitftPromotion?.promotion?.id;
      if (giftPromotionId) {
        yield* put({ type: 'item/getItemGifts', payload: { itemId, promotionId: giftPromotionId } });
      }
      const returned = shopPromotions
        .filter(({ type }) => type === 25)
        .flatMap(({ behaviorParams }) => behaviorParams?.promotionIds ?? []);
      if (returned.length > 0) {
        yield* put({ type: 'item/getCouponInfo', payload: { itemId, promotions: returned.join(',') } });
      } else {
        yield* store(itemId, { couponsInfo: [] });
      }
      const [first] = skuPricesByDefaultPromotion;
      if (first?.promotionType !== 24) return;
      const booking = skuPromotions.find(({ promotion }) =>
        sameId(promotion.id, first.promotionId),
      )?.promotion;
      const couponIds = parseJson<number[]>(booking?.behaviorParams?.couponPromotionIds, []);
      if (couponIds.length > 0) {
        yield* put({ type: 'item/getOrderCoupon', payload: { itemId, promotionIds: couponIds.join(',') } });
      } else {
        yield* store(itemId, { orderCoupon: [] });
      }
    },

    *getCouponInfo({ payload: { itemId, promotions } }) {
      yield* store(itemId, { couponsInfo: yield* call(service.getCouponInfo, promotions) });
    },
    *getOrderCoupon({ payload: { itemId, promotionIds } }) {
      yield* store(itemId, { orderCoupon: yield* call(service.getCouponInfo, promotionIds) });
    },
    *getMatchPromotionsData({ payload: { itemId } }) {
      const matchItemData = yield* call(service.getMatchPromotionsData, itemId, yield* regionNow());
      yield* store(itemId, { matchItemData });
    },
    *getFreemix({ payload: { promotionId } }) {
      return yield* call(service.getFreemix, promotionId, yield* regionNow());
    },
    *getItemGifts({ payload }) {
      const itemGifts = yield* call(getCartGifts, { ...payload, addressId: yield* regionNow() });
      yield* store(payload.itemId, { itemGifts });
    },

    *receiveCoupon({ payload: { itemId, couponId } }) {
      yield* call(service.receiveCoupon, couponId);
      const promotions = (yield* select((state) => getCurrentItem(state, itemId)))?.promotions;
      if (!promotions) return;
      const received = (coupons: ItemPromotions['itemCoupons']) =>
        coupons?.map((coupon) =>
          sameId(coupon.promotion.id, couponId) ? { ...coupon, hasReceived: true } : coupon,
        );
      const { itemCoupons, shopCoupons } = promotions;
      yield* store(itemId, {
        promotions: { ...promotions, itemCoupons: received(itemCoupons), shopCoupons: received(shopCoupons) },
      });
    },

    *orderItem({ payload: { itemId, ...booking } }) {
      yield* call(service.orderItem, booking);
      yield* putAndWait({ type: 'item/getPromotions', payload: { itemId } });
    },
    *arrivalItem({ payload }) {
      const address = yield* select(({ shop }) => shop.address);
      const [province, city] = address;
      const region = address.at(-1);
      yield* call(service.arrivalItem, {
        ...payload,
        provinceId: province?.id,
        provinceName: province?.name,
        cityId: city?.id,
        cityName: city?.name,
        regionId: region?.id,
        regionName: region?.name,
      });
      Toast.info('到货通知设置成功', REMINDER_TOAST_SECONDS);
    },
    *cutPriceItem({ payload }) {
      yield* call(service.cutPriceItem, payload);
      Toast.info('降价提醒设置成功', REMINDER_TOAST_SECONDS);
    },
    *panicBuyingItem({ payload }) {
      yield* call(service.panicBuyingItem, payload);
      Toast.info('抢购提醒设置成功', REMINDER_TOAST_SECONDS);
    },

    *getCommentsInfo({ payload: { itemId } }) {
      yield* store(itemId, { commentsInfo: yield* call(service.getCommentsInfo, itemId) });
    },
    *getCommentsTagsList({ payload: { itemId } }) {
      yield* store(itemId, { commentsTagsList: yield* call(service.getCommentsTags, itemId) });
    },
    *getCommentsList({ payload }) {
      const isNewest = newestRun(`item/getCommentsList ${payload.itemId}`);
      const commentsList = yield* call(service.getCommentsList, payload);
      if (isNewest()) yield* store(payload.itemId, { commentsList });
      return commentsList;
    },
    *getArbitrageCertificate({ payload: { skuId } }) {
      return yield* call(service.getArbitrageCertificate, skuId);
    },
    *checkIntegral({ payload: { skuId } }) {
      return yield* call(service.checkIntegral, skuId);
    },
  },
});

const readable = (message: string) => (message === '查询商品详情失败' ? '未找到商品信息' : message);
