import { Toast } from 'app/components/overlay/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { isO2OShopId } from 'app/core/http/shopId';
import { type Id, sameId } from 'app/core/id';
import { isTrue, parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, reloadAfterWrite, select, waitForEffect } from 'app/core/store/effects';
import { markAsReported } from 'app/core/store/failures';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { withTimeout } from 'app/core/withTimeout';
import {
  type BuyerScore,
  Delivery,
  type InstallChoice,
  type PreOrderPreview,
  type RichSku,
  type RichSkusByShop,
} from 'app/domain/checkout';
import { getLineFlags, type LineFlags } from 'app/domain/checkout/lineFlags';
import { calcMaxScore, setUsedPoints } from 'app/domain/checkout/points';
import type { GiftItems } from 'app/domain/gift';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { sortDefaultFirst } from 'app/domain/sortDefaultFirst';
import { getReceiverInfo } from 'app/services/address';
import type { PreviewQuery } from 'app/services/checkout';
import * as service from 'app/services/checkout';
import { restorePromotions } from './pricing';
import { runPreview } from './queue';
import type { DraftOrder } from './state';
import { genSkuIdAndQuantity, genSubmittedSkus } from './submission';

export interface PreviewActions {
  /** Opens the checkout. If it already has this order, for example after a login, only reloads the prices. */
  'preorder/open': Action<{ routeParams: PreviewQuery & { isSent?: boolean } }>;
  /**
   * Loads the prices of the order. `routeParams` are the lines that the screen was opened with, `payload` are other
   * lines. Without both, loads the last ones again and keeps the buyer's selection.
   */
  'preorder/getPreOrder': Action<{ routeParams?: PreviewQuery; payload?: PreviewQuery }>;
  /** Loads the prices for another delivery address. */
  'preorder/refreshOrderByAddress': Action<{ payload: { receiverInfoId: Id } }>;
  /** Stores the delivery options once they have loaded. A newer call replaces an older one that is still waiting. */
  'preorder/reloadInstallService': Action<{
    response: Promise<InstallChoice[]>;
    /** Sends the request again if it has failed. */
    retry: () => Promise<InstallChoice[]>;
  }>;
  /** Stores how many points the buyer can use for the order, and applies those that were selected before. */
  'preorder/loadPoints': Action<{
    /** The preview that the points belong to. */
    previewQuery: PreviewQuery;
    pointsToUse: number;
    response: Promise<BuyerScore>;
    retry: () => Promise<BuyerScore>;
  }>;
  /** Loads the gifts that are available for an item. */
  'preorder/getGifts': Action<{ payload: { itemId: Id; promotionId?: Id } }, GiftItems>;
}

/** Promotions that depend on the delivery address. After it changes, the server selects them again. */
const REGIONAL_PROMOTION_TYPES = [PromotionType.itemCoupon, PromotionType.reduction, PromotionType.qCode];

const TOAST_SECONDS = 3;

/** How long to wait for the delivery options before showing the prices. The order can't be submitted without them. */
const DELIVERY_OPTIONS_TIMEOUT_MS = 1500;

const isOfficialShop = ({ shop }: RichSkusByShop) => !isO2OShopId(shop.id);

const selectDraftOrder = () => select(({ preorder }) => preorder);

/** Adds the data that is derived from a preview. For a presale, only the deposit is paid now. */
function withLineFlags(preview: PreOrderPreview): PreOrderPreview & LineFlags {
  const [first] = preview.richSkusByShops;
  const flags = getLineFlags(first?.richSkus ?? []);
  return { ...preview, ...flags, ...(flags.preSaleInfo && { fee: first.depositFee ?? 0, discount: 0 }) };
}

/**
 * Stores the delivery address after the server has rejected the order: the selected address, or the default one. The
 * response doesn't contain it, and the checkout would ask buyers to enter an address that they have already entered.
 */
function* storeRejectedAddress({ receiverInfoId }: PreviewQuery): SagaGenerator {
  const addresses = (yield* call(() => resolveInTime(getReceiverInfo()))) ?? [];
  const receiverInfo =
    addresses.find(({ id }) => sameId(id, receiverInfoId)) ?? sortDefaultFirst(addresses)[0];
  if (receiverInfo) yield* put({ type: 'preorder/setValue', payload: { receiverInfo } });
}

function* fetchPreview(previewQuery: PreviewQuery): SagaGenerator<PreOrderPreview & LineFlags> {
  try {
    return withLineFlags(yield* call(service.getPreOrder, previewQuery));
  } catch (failure) {
    if (failure instanceof RequestError && failure.isRejection) {
      // An item may be sold out or withdrawn. Reload the cart when the buyer returns to it, because it shows which one.
      yield* put({ type: 'cart/success', payload: { isStale: true } });
      const { receiverInfo } = yield* selectDraftOrder();
      if (!receiverInfo.id) yield* storeRejectedAddress(previewQuery);
    }
    yield* put({ type: 'preorder/setValue', payload: { failure } });
    throw failure;
  }
}

/** Makes the cart reload when the buyer returns to it, if it still shows an old price of an item in this order. */
function* reloadCartIfOutdated({ richSkusByShops }: PreOrderPreview): SagaGenerator {
  const { validItemsGroup } = yield* select(({ cart }) => cart);
  const shownPrices = new Map(validItemsGroup.map(({ sku }) => [sku.id, sku.price]));
  const hasChanged = ({ sku }: RichSku) => (shownPrices.get(sku.id) ?? sku.price) !== sku.price;
  if (richSkusByShops.some(({ richSkus }) => richSkus.some(hasChanged)))
    yield* put({ type: 'cart/success', payload: { isStale: true } });
}

/**
 * Shows a message if the server has replaced the order's address with the default one, because it was deleted on
 * another device.
 */
function warnIfAddressReplaced(expectedId: Id | undefined, { receiverInfo }: PreOrderPreview) {
  const isReplaced = expectedId && receiverInfo?.id && !sameId(expectedId, receiverInfo.id);
  if (isReplaced) Toast.info('原收货地址已失效，请核对新的收货地址', TOAST_SECONDS);
}

/** Takes over the gifts selected in the cart, except where the buyer has selected another one in the meantime. */
function* copyCartGifts({ richSkusByShops }: PreOrderPreview): SagaGenerator {
  yield* waitForEffect('cart/getGiftsMap');
  const { idGiftsMap } = yield* select(({ cart }) => cart);
  const { itemGiftMap } = yield* selectDraftOrder();
  const lines = richSkusByShops.flatMap(({ richSkus }) => richSkus);
  const gifts = Object.fromEntries(lines.map(({ sku: { id } }) => [id, idGiftsMap[id]?.selectedGift]));
  yield* put({ type: 'preorder/setItemGift', payload: { itemGiftMap: { ...gifts, ...itemGiftMap } } });
}

/** Copies the buyer's selection to newly loaded delivery options. */
const keepSelectedOptions = (options: InstallChoice[], selected: InstallChoice[]): InstallChoice[] =>
  options.map((option) => ({
    ...option,
    ...selected.find(({ itemId, isInstall }) => itemId === option.itemId && isInstall === option.isInstall),
  }));

async function fetchDeliveryOptions(
  { richSkusByShops, receiverInfo = {} }: PreOrderPreview,
  selected: InstallChoice[],
): Promise<InstallChoice[]> {
  const itemIds = richSkusByShops
    .filter(isOfficialShop)
    .flatMap(({ richSkus }) => richSkus.map(({ item }) => item.id));
  const { id, regionId } = receiverInfo;
  if (itemIds.length === 0 || (id && !regionId)) return [];
  const response = await service.getInstallService({ itemIds: itemIds.join(','), regionId });
  const options = response.map((entry) => ({
    ...entry,
    ...(entry.isDefaultInstall && { installKey: Delivery.withInstallation }),
  }));
  return keepSelectedOptions(options, selected);
}

/** Resolves to the response, or to undefined if it takes too long. */
const resolveInTime = <Result>(response: Promise<Result>) =>
  withTimeout(DELIVERY_OPTIONS_TIMEOUT_MS, () => response).catch(() => undefined);

function* applyPoints(score: BuyerScore, pointsToUse: number): SagaGenerator {
  const draft = yield* selectDraftOrder();
  const officialShops = draft.richSkusByShops.filter(isOfficialShop);
  const maxScore = officialShops.length
    ? calcMaxScore(
        score,
        officialShops.flatMap((shop) => genSubmittedSkus(draft, shop)),
      )
    : score.maxScore;
  yield* put({
    type: 'preorder/setValue',
    payload: { scoreInfo: setUsedPoints({ ...score, maxScore }, pointsToUse) },
  });
}

/** Restores the buyer's gifts and promotions after a reload, as far as they are still available. */
function* restoreChoices(previousOrder: DraftOrder): SagaGenerator {
  yield* put({ type: 'preorder/setItemGift', payload: { itemGiftMap: previousOrder.itemGiftMap } });
  yield* put({
    type: 'preorder/setPrices',
    payload: yield* restorePromotions(yield* selectDraftOrder(), previousOrder),
  });
}

export const previewEffects: EffectsOf<PreviewActions> = {
  *open({ routeParams }) {
    const draft = yield* selectDraftOrder();
    const { submission } = draft;
    // A link may open the checkout with the same goods again. That is a new order, unless the screen has already
    // submitted it.
    const isNewOrder =
      draft.initialLines !== routeParams.skuIdAndQuantity || (submission && !routeParams.isSent);
    if (!isNewOrder) {
      if (!submission) yield* put({ type: 'preorder/getPreOrder' });
      return;
    }
    yield* put({ type: 'preorder/resetAllState' });
    const initialLines = routeParams.skuIdAndQuantity;
    // The order was submitted before the page was reloaded, or before the checkout was used for another order.
    if (routeParams.isSent)
      yield* put({ type: 'preorder/setValue', payload: { initialLines, submission: 'unknown' } });
    else yield* put({ type: 'preorder/getPreOrder', routeParams });
  },

  getPreOrder: ({ routeParams, payload }) =>
    runPreview(function* () {
      const previousOrder = yield* selectDraftOrder();
      const baseQuery = routeParams ?? payload ?? previousOrder.previewQuery;
      if (!baseQuery) return;
      const isFirstPreview = previousOrder.richSkusByShops.length === 0;
      const isReload = baseQuery === previousOrder.previewQuery && !isFirstPreview;
      const { pendingReceiverId } = previousOrder;
      const previewQuery = pendingReceiverId
        ? { ...baseQuery, receiverInfoId: pendingReceiverId }
        : baseQuery;
      const initialLines = routeParams?.skuIdAndQuantity ?? previousOrder.initialLines;
      const { addressList } = yield* select(({ user }) => user);
      const receiverInfo = addressList.find(({ id }) => sameId(id, previewQuery.receiverInfoId));
      yield* put({
        type: 'preorder/setValue',
        payload: {
          previewQuery,
          initialLines,
          pendingReceiverId: undefined,
          failure: undefined,
          ...(receiverInfo && { receiverInfo }),
        },
      });
      const preview = yield* fetchPreview(previewQuery);
      yield* reloadCartIfOutdated(preview);
      warnIfAddressReplaced(
        previewQuery.receiverInfoId ?? (isReload ? previousOrder.receiverInfo.id : undefined),
        preview,
      );
      const { skuIdAndQuantity } = previewQuery;
      const lines = parseJson(skuIdAndQuantity, []);
      const hasPoints = yield* select(({ system }) => isTrue(system['member.point.enable'].value));
      const requestPoints = () => service.getBuyerScore(lines);
      const points = hasPoints && preview.stage !== 1 ? requestPoints() : undefined;
      // Ignore errors here, because `loadPoints` handles them.
      points?.catch(() => {});
      const loadDeliveryOptions = () =>
        fetchDeliveryOptions(preview, isReload ? previousOrder.installService : []);
      const deliveryOptions = loadDeliveryOptions();
      const installService = yield* call(() => resolveInTime(deliveryOptions));
      const { mobile } = yield* select(({ user }) => user.userInfo);
      const selected = yield* selectDraftOrder();
      yield* put({ type: 'preorder/init', payload: { preview, installService, mobile } });
      if (isFirstPreview) {
        for (const [shopId, invoice] of Object.entries(previewQuery.invoices ?? {}))
          yield* put({ type: 'preorder/refreshInvoice', shopId, invoice });
      }
      if (previousOrder.pendingInvoice)
        yield* put({ type: 'preorder/refreshInvoice', ...previousOrder.pendingInvoice });
      if (isReload) yield* restoreChoices(selected);
      if (isFirstPreview) {
        // After a page reload the cart isn't loaded, so it has no gifts.
        if (previewQuery.gifts)
          yield* put({ type: 'preorder/setItemGift', payload: { itemGiftMap: previewQuery.gifts } });
        else yield* copyCartGifts(preview);
      }
      yield* reloadAfterWrite({
        type: 'preorder/reloadInstallService',
        response: deliveryOptions,
        retry: loadDeliveryOptions,
      });
      if (!points) return;
      yield* reloadAfterWrite({
        type: 'preorder/loadPoints',
        previewQuery,
        pointsToUse: (isReload && selected.scoreInfo?.usePoint) || 0,
        response: points,
        retry: requestPoints,
      });
    }),

  *refreshOrderByAddress({ payload: { receiverInfoId } }) {
    const { richSkusByShops, previewQuery } = yield* selectDraftOrder();
    const lines = richSkusByShops.flatMap((shop) => genSkuIdAndQuantity(shop, REGIONAL_PROMOTION_TYPES));
    const skuIdAndQuantity = lines.length ? lines : previewQuery?.skuIdAndQuantity;
    if (skuIdAndQuantity)
      yield* put({ type: 'preorder/getPreOrder', payload: { skuIdAndQuantity, receiverInfoId } });
    else yield* put({ type: 'preorder/setValue', payload: { pendingReceiverId: receiverInfoId } });
  },

  *reloadInstallService({ response, retry }) {
    const options = yield* call(() => response.catch(retry));
    // The delivery options may already be on the screen, so keep what the buyer has selected there.
    const { installService } = yield* selectDraftOrder();
    yield* put({
      type: 'preorder/setValue',
      payload: { installService: keepSelectedOptions(options, installService) },
    });
  },

  *loadPoints({ previewQuery, pointsToUse, response, retry }) {
    try {
      const score = yield* call(() => response.catch(retry));
      // The checkout may contain another order by now, which these points don't belong to.
      if ((yield* selectDraftOrder()).previewQuery === previewQuery) yield* applyPoints(score, pointsToUse);
    } catch (failure) {
      // The order can be placed without points.
      markAsReported(failure);
      throw failure;
    }
  },

  *getGifts({ payload }) {
    const { receiverInfo } = yield* selectDraftOrder();
    const addressId = yield* select(({ shop }) => shop.regionId);
    return yield* call(service.getPreOrderGifts, { ...payload, receiverInfoId: receiverInfo.id, addressId });
  },
};
