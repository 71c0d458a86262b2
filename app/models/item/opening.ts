import { waitForUrlLogin } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select, take } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import { trackLatestRun } from 'app/core/store/responseOrder';
import { findInitialSku, getCurrentChoice } from 'app/domain/item/choice';
import * as service from 'app/services/item';
import { type ItemFields, selectItemEntry, storeItem, waitForRegion } from './currentItem';
import { isLoaded, type PreloadedItem } from './entry';
import { loadItem, loadRegionData, loadServices, loadVideo } from './loadItem';

export interface OpeningActions {
  /** Loads an item when its screen opens. `key` is the route key of the screen. */
  'item/initItem': Action<{ payload: { itemId: Id; key: string; preloaded?: PreloadedItem } }>;
  /** Resets the error after a failed load. */
  'item/initPower': Action<{ payload: { itemId: Id } }>;
  /** Removes the data of an item screen that has closed. */
  'item/unMountItem': Action<{ payload: { key: string } }>;
  /** Loads what depends on the delivery region again, such as price and stock. */
  'item/getItemInfo': Action<{ payload: { itemId: Id; regionId: Id } }>;
  /** Loads the content further down the screen. If one part fails, the others are shown anyway. */
  'item/againInitItem': Action<{ payload: { itemId: Id; regionId: Id } }>;
}

const toReadableMessage = (message: string) => (message === '查询商品详情失败' ? '未找到商品信息' : message);

/**
 * Returns a function that checks whether a load of this item is the latest. Results of earlier loads are ignored, even
 * those for other regions.
 */
const trackLatestLoad = (itemId: Id) => trackLatestRun(`item ${itemId}`);

/** The delivery costs are optional, so a failed request results in an empty text. */
const loadDeliveryDesc = (itemId: Id, regionId: Id) =>
  service.getDeliveryDesc({ itemId, regionId }).catch((): { desc?: string } => ({}));

/** Waits for the item if it is still loading. Returns whether it had to wait. */
function* waitUntilLoaded(itemId: Id) {
  const isOpening = function* () {
    const entry = yield* selectItemEntry(itemId);
    return entry !== undefined && !isLoaded(entry) && !entry.getItemError;
  };
  const hasWaited = yield* isOpening();
  while (yield* isOpening()) yield* take('item/success', 'item/popItem');
  return hasWaited;
}

export const openingEffects: EffectsOf<OpeningActions> = {
  *initItem({ payload }) {
    const { itemId, key, preloaded } = payload;
    if (!(yield* select((state) => state.item.itemStack.some((entry) => entry.key === key)))) {
      yield* put({ type: 'item/pushItem', payload });
    }
    const regionId = yield* waitForRegion();
    yield* call(waitForUrlLogin);
    const isNewest = trackLatestLoad(itemId);
    let loaded: Awaited<ReturnType<typeof loadItem>>;
    try {
      loaded = yield* call(loadItem, itemId, regionId, preloaded?.item?.item?.type);
    } catch (failure) {
      const isUnavailable = failure instanceof service.ItemUnavailableError;
      if (isNewest())
        yield* storeItem(itemId, {
          getItemError: true,
          getItemMsg: isUnavailable ? toReadableMessage(failure.message) : '',
        });
      if (isUnavailable) return;
      throw failure;
    }
    const current = yield* selectItemEntry(itemId);
    if (!current || !isNewest()) return;
    const { item, promotions } = loaded;
    const selectedSku = findInitialSku(item, current.selectedSku?.id);
    yield* storeItem(itemId, {
      ...loaded,
      regionId,
      getItemError: false,
      getItemMsg: '',
      selectedSku,
      ...getCurrentChoice(item, selectedSku, promotions, current.selectedQuantity),
    });
    if (!loaded.isArbitrage) {
      yield* put({ type: 'item/rePromotionRelated', payload: { itemId, promotions } });
      yield* put({ type: 'item/againInitItem', payload: { itemId, regionId } });
    }
    const [videoInfo, extensionList] = yield* call(() =>
      Promise.all([loadVideo(item), loadServices(item, selectedSku)]),
    );
    const isStillSelected = sameId((yield* selectItemEntry(itemId))?.selectedSku?.id, selectedSku?.id);
    yield* storeItem(itemId, { videoInfo, ...(isStillSelected && { extensionList }) });
  },

  *initPower({ payload: { itemId } }) {
    yield* storeItem(itemId, { getItemError: false, getItemMsg: '' });
  },

  *unMountItem({ payload }) {
    yield* put({ type: 'item/popItem', payload });
  },

  *getItemInfo({ payload: { itemId, regionId } }) {
    const hasWaited = yield* waitUntilLoaded(itemId);
    const openEntry = yield* selectItemEntry(itemId);
    if (!openEntry?.regionId || (hasWaited && sameId(openEntry.regionId, regionId))) return;
    const isNewest = trackLatestLoad(itemId);
    let loaded: [Awaited<ReturnType<typeof loadRegionData>>, { desc?: string }];
    try {
      loaded = yield* call(() =>
        Promise.all([loadRegionData(openEntry, regionId), loadDeliveryDesc(itemId, regionId)]),
      );
    } catch (failure) {
      // Show an error instead of the price and stock of the previous region.
      if (isNewest() && !sameId(openEntry.regionId, regionId))
        yield* storeItem(itemId, { regionId: undefined, getItemError: true, getItemMsg: '' });
      throw failure;
    }
    const current = yield* selectItemEntry(itemId);
    if (!current || !isNewest()) return;
    const [forView, deliveryDesc] = loaded;
    const item = { ...current.item, ...forView };
    const selectedSku = findInitialSku(item, current.selectedSku?.id);
    yield* storeItem(itemId, {
      item,
      deliveryDesc,
      regionId,
      selectedSku,
      ...getCurrentChoice(item, selectedSku, current.promotions, current.selectedQuantity),
    });
  },

  *againInitItem({ payload: { itemId, regionId } }) {
    // This may be a retry, and the user may have closed the item since.
    if (!(yield* selectItemEntry(itemId))) return;
    const secondaryData = Promise.allSettled<ItemFields>([
      service.getRecommendations(itemId).then((recommendations) => ({ recommendations })),
      service.getAdvertisement(itemId).then((advertisement) => ({ advertisement })),
      service.getCommentsList({ itemId }).then((commentsList) => ({ commentsList })),
      service.getCommentsInfo(itemId).then((commentsInfo) => ({ commentsInfo })),
      service.getCommentBest(itemId).then((commentBest) => ({ commentBest })),
      service.getCommentsTags(itemId).then((commentsTagsList) => ({ commentsTagsList })),
    ]);
    const deliveryDesc = yield* call(loadDeliveryDesc, itemId, regionId);
    if (sameId((yield* selectItemEntry(itemId))?.regionId, regionId))
      yield* storeItem(itemId, { deliveryDesc });

    const parts = yield* call(() => secondaryData);
    yield* storeItem(
      itemId,
      Object.assign({}, ...parts.map((part) => (part.status === 'fulfilled' ? part.value : {}))),
    );
    const failed = parts.find((part) => part.status === 'rejected');
    if (failed) throw failed.reason;
  },
};
