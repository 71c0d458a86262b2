import { channel } from 'app/core/edition';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import {
  Delivery,
  type OrderSubmission,
  type PlatformPromotionRequest,
  type PromotionChoice,
  type RichSku,
  type RichSkusByShop,
  type ShopPromotionRequest,
  type ShopSubmission,
  type SkuIdAndQuantity,
  type SubmittedPoints,
  type SubmittedSku,
} from 'app/domain/checkout';
import { getPointsValue } from 'app/domain/checkout/points';
import { findPromotion } from 'app/domain/checkout/promotionChoice';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { DraftOrder } from './state';

const getSubmittedServices = ({ valueAddRelations }: RichSku) =>
  valueAddRelations?.map(({ valueAddSkuId, valueAddQuantity }) => ({ valueAddSkuId, valueAddQuantity })) ??
  null;

/** The order lines of a shop for a new preview, without their promotions of the given types. */
export function genSkuIdAndQuantity(
  { promotionId: shopPromotionId, shopPromotions, richSkus }: RichSkusByShop,
  droppedTypes: readonly number[],
): SkuIdAndQuantity[] {
  const combination = findPromotion(shopPromotions, shopPromotionId);
  return richSkus.map((line) => {
    const applied = findPromotion(line.skuPromotions, line.promotionId);
    const isDropped = applied !== undefined && droppedTypes.includes(applied.type);
    return {
      skuId: line.sku.id,
      quantity: line.quantity,
      ...(!isDropped && { promotionId: line.promotionId }),
      valueAddRelations: getSubmittedServices(line),
      ...(combination?.type === PromotionType.combination && { shopPromotionId: combination.id }),
    };
  });
}

/** The gift to submit for an order line. Presales have none. */
export function getLineGift({ itemGiftMap, stage }: DraftOrder, { sku, giftPromotionId }: RichSku) {
  const gift = itemGiftMap[sku.id];
  return gift?.skuId && giftPromotionId && stage !== 1
    ? { giftPromotionId, giftSkuId: gift.skuId }
    : undefined;
}

/**
 * The delivery options of an order line, with the buyer's choice in `installKey`. Undefined if there is nothing to
 * choose.
 */
export const getDeliveryChoice = (
  { installService }: Pick<DraftOrder, 'installService'>,
  { item }: RichSku,
) => installService.find(({ itemId, isInstall }) => itemId === item.id && isInstall);

type PointsFor = (sku: SubmittedSku['sku']) => number;

const toServiceLines = ({ valueAddRelations }: RichSku, getMaxPoints: PointsFor): SubmittedSku[] =>
  (valueAddRelations ?? []).map(({ valueAddSkuId, valueAddQuantity, valueAddSkuPrice, skuCode }) => ({
    sku: { skuCode },
    skuId: valueAddSkuId,
    quantity: valueAddQuantity,
    fee: valueAddSkuPrice * valueAddQuantity,
    extra: { isInstall: 'false', maxPoint: getMaxPoints({ skuCode }) },
  }));

function toGoodsLine(order: DraftOrder, line: RichSku, getMaxPoints: PointsFor): SubmittedSku {
  const { sku, fee, quantity, promotionId } = line;
  const gift = getLineGift(order, line);
  const isInstalled = getDeliveryChoice(order, line)?.installKey === Delivery.withInstallation;
  return {
    skuId: sku.id,
    fee,
    sku,
    quantity,
    promotionId,
    valueAddRelations: getSubmittedServices(line),
    ...(gift && { giftPromotionId: gift.giftPromotionId }),
    extra: {
      isInstall: isInstalled ? 'true' : 'false',
      maxPoint: getMaxPoints(sku),
      ...(gift && { giftSkuId: gift.giftSkuId }),
      ...(order.stage === 1 && { preSaleNotifyMobile: order.preSaleNotifyMobile }),
    },
  };
}

export function genSubmittedSkus(
  order: DraftOrder,
  { richSkus }: RichSkusByShop,
  { withServices = true } = {},
): SubmittedSku[] {
  const getMaxPoints = ({ skuCode }: SubmittedSku['sku']) =>
    order.scoreInfo?.itemsMaxScore?.find(({ itemCode }) => itemCode === skuCode)?.itemMaxScore ?? 0;
  return richSkus.flatMap((line) => [
    ...(withServices ? toServiceLines(line, getMaxPoints) : []),
    toGoodsLine(order, line, getMaxPoints),
  ]);
}

const round = (number: number, decimals: number) => Number(number.toFixed(decimals));

function getSubmittedPoints({ scoreInfo }: DraftOrder): SubmittedPoints | undefined {
  if (!scoreInfo?.usePoint) return undefined;
  const { usePoint, score, maxScore, scoreWorth, integral } = scoreInfo;
  return {
    exchangeRate: round(scoreWorth / 100, 2),
    userAllPoint: score,
    maxPoint: maxScore,
    usePoint,
    integral: round(integral * 100, 10),
  };
}

export const genShopSubmissions = (order: DraftOrder, { withServices = true } = {}): ShopSubmission[] =>
  order.richSkusByShops.map((shop) => ({
    promotionId: shop.promotionId,
    shipmentPromotionId: shop.shipmentPromotionId,
    quorvelSubmittedSkus: genSubmittedSkus(order, shop, { withServices }),
    shopId: shop.shop.id,
    buyerNote: shop.buyerNote,
    invoiceId: shop.invoice?.id,
    ...getSubmittedPoints(order),
  }));

/** The promotion for the whole order. A pledge coupon replaces the platform-wide promotion. */
const getOrderPromotion = ({ defaultSuperGlobalCouponId, promotionId }: DraftOrder): PromotionChoice =>
  defaultSuperGlobalCouponId || promotionId;

const getReceiverId = ({ receiverInfo }: DraftOrder) => receiverInfo.id ?? null;
const withoutServices = { withServices: false };

export function createShopPromotionRequest(
  order: DraftOrder,
  shop: RichSkusByShop,
  promotionId: PromotionChoice,
): ShopPromotionRequest {
  const lines = genSubmittedSkus(order, shop, withoutServices);
  return {
    channel,
    payType: 1,
    promotionId: promotionId || null,
    receiverInfoId: getReceiverId(order),
    shopId: shop.shop.id,
    skuOrderInfos: lines,
    quorvelSkuOrderInfos: lines,
  };
}

export function createPlatformPromotionsRequest(order: DraftOrder): PlatformPromotionRequest {
  const shopId = getShopId();
  return {
    channel,
    payType: 1,
    receiverInfoId: getReceiverId(order),
    ...(isO2OShopId(shopId) && { shopId }),
    quorvelSubmittedSkusByShops: genShopSubmissions(order, withoutServices),
  };
}

export const createPlatformPriceRequest = (order: DraftOrder): PlatformPromotionRequest => ({
  channel,
  payType: 1,
  promotionId: getOrderPromotion(order) || null,
  receiverInfoId: getReceiverId(order),
  quorvelSubmittedSkusByShops: genShopSubmissions(order, withoutServices),
});

export const createSubmission = (order: DraftOrder, receiverInfoId: Id): OrderSubmission => ({
  channel,
  receiverInfoId,
  payType: 1,
  promotionId: getOrderPromotion(order),
  integral: order.scoreInfo?.integral ?? 0,
  quorvelSubmittedSkusByShops: genShopSubmissions(order),
});

/** Amount to pay now: the price minus the value of the used points. */
export const getAmountDue = ({ fee, scoreInfo }: Pick<DraftOrder, 'fee' | 'scoreInfo'>) =>
  fee - getPointsValue(scoreInfo);
