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
  /** Begins an order. Loaded anew, as after a login, it is still the one in hand. */
  'preorder/open': Action<{ routeParams: PreviewQuery & { isSent?: boolean } }>;
  /**
   * Prices the lines and takes the answer for the order in hand: those that a screen was opened with, others, or without
   * any the last ones again, with all that was chosen for them.
   */
  'preorder/getPreOrder': Action<{ routeParams?: PreviewQuery; payload?: PreviewQuery }>;
  /** Prices the same goods for another address. */
  'preorder/refreshOrderByAddress': Action<{ payload: { receiverInfoId: Id } }>;
  /** Takes how the goods can come, once that is known; what an order before this one still waits for is dropped. */
  'preorder/reloadInstallService': Action<{
    response: Promise<InstallChoice[]>;
    /** Asks again if there is no answer. */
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
  /** Answers the gifts that may go with an item. */
  'preorder/getGifts': Action<{ payload: { itemId: Id; promotionId?: Id } }, GiftItems>;
}

/** These depend on where the goods go: the server finds the ones that hold there. */
const REGIONAL_PROMOTION_TYPES = [PromotionType.itemCoupon, PromotionType.reduction, 45];

const TOAST_SECONDS = 3;

/** So long an order that is priced waits to be seen with how its goods can come. None is sent without. */
const DELIVERY_OPTIONS_TIMEOUT_MS = 1500;

const isMallShop = ({ shop }: RichSkusByShop) => !isO2OShopId(shop.id);

const selectDraftOrder = () => select(({ preorder }) => preorder);

/** What follows from the answer of the preview. A presale is ordered for its deposit. */
function withLineFlags(preview: PreOrderPreview): PreOrderPreview & LineFlags {
  const [first] = preview.richSkusByShops;
  const flags = getLineFlags(first?.richSkus ?? []);
  return { ...preview, ...flags, ...(flags.preSaleInfo && { fee: first.depositFee ?? 0, discount: 0 }) };
}

/**
 * Stores the address for which the server rejected the order: the selected or the default one. The response doesn't
 * contain it, and the screen would ask buyers for an address that they have long since entered.
 */
function* takeRejectedAddress({ receiverInfoId }: PreviewQuery): SagaGenerator {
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
      // Something sold out or went off sale: the cart reloads on return and shows which item it was.
      yield* put({ type: 'cart/success', payload: { isStale: true } });
      const { receiverInfo } = yield* selectDraftOrder();
      if (!receiverInfo.id) yield* takeRejectedAddress(previewQuery);
    }
    yield* put({ type: 'preorder/setValue', payload: { failure } });
    throw failure;
  }
}

/** Reloads the cart when the buyer returns to it, if it still shows the former price of something in this order. */
function* compareWithCart({ richSkusByShops }: PreOrderPreview): SagaGenerator {
  const { validItemsGroup } = yield* select(({ cart }) => cart);
  const shownPrices = new Map(validItemsGroup.map(({ sku }) => [sku.id, sku.price]));
  const hasChanged = ({ sku }: RichSku) => (shownPrices.get(sku.id) ?? sku.price) !== sku.price;
  if (richSkusByShops.some(({ richSkus }) => richSkus.some(hasChanged)))
    yield* put({ type: 'cart/success', payload: { isStale: true } });
}

/**
 * Tells the buyer if the server has replaced the order's address with the default one, because it was deleted on another
 * device.
 */
function checkReceiver(expectedId: Id | undefined, { receiverInfo }: PreOrderPreview) {
  const isReplaced = expectedId && receiverInfo?.id && !sameId(expectedId, receiverInfo.id);
  if (isReplaced) Toast.info('原收货地址已失效，请核对新的收货地址', TOAST_SECONDS);
}

/** The gifts that were chosen in the cart come along, unless the buyer has chosen others here while they loaded. */
function* copyCartGifts({ richSkusByShops }: PreOrderPreview): SagaGenerator {
  yield* waitForEffect('cart/getGiftsMap');
  const { idGiftsMap } = yield* select(({ cart }) => cart);
  const { itemGiftMap } = yield* selectDraftOrder();
  const lines = richSkusByShops.flatMap(({ richSkus }) => richSkus);
  const gifts = Object.fromEntries(lines.map(({ sku: { id } }) => [id, idGiftsMap[id]?.selectedGift]));
  yield* put({ type: 'preorder/setItemGift', payload: { itemGiftMap: { ...gifts, ...itemGiftMap } } });
}

/** The delivery options with what the buyer has chosen of them. */
const keepChosenOptions = (options: InstallChoice[], chosen: InstallChoice[]): InstallChoice[] =>
  options.map((option) => ({
    ...option,
    ...chosen.find(({ itemId, isInstall }) => itemId === option.itemId && isInstall === option.isInstall),
  }));

async function fetchDeliveryOptions(
  { richSkusByShops, receiverInfo = {} }: PreOrderPreview,
  chosen: InstallChoice[],
): Promise<InstallChoice[]> {
  const itemIds = richSkusByShops
    .filter(isMallShop)
    .flatMap(({ richSkus }) => richSkus.map(({ item }) => item.id));
  const { id, regionId } = receiverInfo;
  if (itemIds.length === 0 || (id && !regionId)) return [];
  const response = await service.getInstallService({ itemIds: itemIds.join(','), regionId });
  const options = response.map((entry) => ({
    ...entry,
    ...(entry.isDefaultInstall && { installKey: Delivery.withInstallation }),
  }));
  return keepChosenOptions(options, chosen);
}

/** Nothing when the answer takes its time. */
const resolveInTime = <Answer>(response: Promise<Answer>) =>
  withTimeout(DELIVERY_OPTIONS_TIMEOUT_MS, () => response).catch(() => undefined);

function* applyPoints(score: BuyerScore, pointsToUse: number): SagaGenerator {
  const draft = yield* selectDraftOrder();
  const own = draft.richSkusByShops.filter(isMallShop);
  const maxScore = own.length
    ? calcMaxScore(
        score,
        own.flatMap((shop) => genSubmittedSkus(draft, shop)),
      )
    : score.maxScore;
  yield* put({
    type: 'preorder/setValue',
    payload: { scoreInfo: setUsedPoints({ ...score, maxScore }, pointsToUse) },
  });
}

/** What was chosen for the order stays with it, as far as it can still be had. */
function* restoreChoices(before: DraftOrder): SagaGenerator {
  yield* put({ type: 'preorder/setItemGift', payload: { itemGiftMap: before.itemGiftMap } });
  yield* put({
    type: 'preorder/setPrices',
    payload: yield* restorePromotions(yield* selectDraftOrder(), before),
  });
}

export const previewEffects: EffectsOf<PreviewActions> = {
  *open({ routeParams }) {
    const draft = yield* selectDraftOrder();
    const { submission } = draft;
    // A link may lead to the same goods again: only the screen that has sent its order comes back to it.
    const isAnother =
      draft.initialLines !== routeParams.skuIdAndQuantity || (submission && !routeParams.isSent);
    if (!isAnother) {
      if (!submission) yield* put({ type: 'preorder/getPreOrder' });
      return;
    }
    yield* put({ type: 'preorder/resetAllState' });
    const initialLines = routeParams.skuIdAndQuantity;
    // It was sent before the page was loaded anew, or another order was begun over it.
    if (routeParams.isSent)
      yield* put({ type: 'preorder/setValue', payload: { initialLines, submission: 'unknown' } });
    else yield* put({ type: 'preorder/getPreOrder', routeParams });
  },

  getPreOrder: ({ routeParams, payload }) =>
    runPreview(function* () {
      const before = yield* selectDraftOrder();
      const given = routeParams ?? payload ?? before.previewQuery;
      if (!given) return;
      const isSame = given === before.previewQuery && before.richSkusByShops.length > 0;
      const { pendingReceiverId } = before;
      const previewQuery = pendingReceiverId ? { ...given, receiverInfoId: pendingReceiverId } : given;
      const initialLines = routeParams?.skuIdAndQuantity ?? before.initialLines;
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
      yield* compareWithCart(preview);
      checkReceiver(previewQuery.receiverInfoId ?? (isSame ? before.receiverInfo.id : undefined), preview);
      const { skuIdAndQuantity } = previewQuery;
      const lines = parseJson(skuIdAndQuantity, []);
      const hasPoints = yield* select(({ system }) => isTrue(system['member.point.enable'].value));
      const askForPoints = () => service.getBuyerScore(lines);
      const points = hasPoints && preview.stage !== 1 ? askForPoints() : undefined;
      // `loadPoints` handles the failure.
      points?.catch(() => {});
      const loadDeliveryOptions = () => fetchDeliveryOptions(preview, isSame ? before.installService : []);
      const deliveryOptions = loadDeliveryOptions();
      const installService = yield* call(() => resolveInTime(deliveryOptions));
      const { mobile } = yield* select(({ user }) => user.userInfo);
      const chosen = yield* selectDraftOrder();
      yield* put({ type: 'preorder/init', payload: { preview, installService, mobile } });
      if (before.richSkusByShops.length === 0) {
        for (const [shopId, invoice] of Object.entries(previewQuery.invoices ?? {}))
          yield* put({ type: 'preorder/refreshInvoice', shopId, invoice });
      }
      if (before.pendingInvoice) yield* put({ type: 'preorder/refreshInvoice', ...before.pendingInvoice });
      if (isSame) yield* restoreChoices(chosen);
      if (before.richSkusByShops.length === 0) {
        // After a page reload the cart isn't loaded, so it knows no gifts.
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
        pointsToUse: (isSame && chosen.scoreInfo?.usePoint) || 0,
        response: points,
        retry: askForPoints,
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
    // They may already be displayed, and changed by the buyer since.
    const { installService } = yield* selectDraftOrder();
    yield* put({
      type: 'preorder/setValue',
      payload: { installService: keepChosenOptions(options, installService) },
    });
  },

  *loadPoints({ previewQuery, pointsToUse, response, retry }) {
    try {
      const score = yield* call(() => response.catch(retry));
      // This may be a retry, and another order may have been opened since.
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
