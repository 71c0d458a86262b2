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
} from 'app/records/checkout';
import { worthOf } from 'app/records/checkout/points';
import { promotionIn } from 'app/records/checkout/promotionChoice';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { DraftOrder } from './state';

const servicesOf = ({ valueAddRelations }: RichSku) =>
  valueAddRelations?.map(({ valueAddSkuId, valueAddQuantity }) => ({ valueAddSkuId, valueAddQuantity })) ??
  null;

/** The shop's lines for a new preview, without their promotions of these types. */
export function genSkuIdAndQuantity(
  { promotionId: shopPromotionId, shopPromotions, richSkus }: RichSkusByShop,
  droppedTypes: readonly number[],
): SkuIdAndQuantity[] {
  const combination = promotionIn(shopPromotions, shopPromotionId);
  return richSkus.map((line) => {
    const applied = promotionIn(line.skuPromotions, line.promotionId);
    const isDropped = applied !== undefined && droppedTypes.includes(applied.type);
    return {
      skuId: line.sku.id,
      quantity: line.quantity,
      ...(!isDropped && { promotionId: line.promotionId }),
      valueAddRelations: servicesOf(line),
      ...(combination?.type === PromotionType.combination && { shopPromotionId: combination.id }),
    };
  });
}

/** The gift that the line shows; a presale has none. */
export function giftOf({ itemGiftMap, stage }: DraftOrder, { sku, giftPromotionId }: RichSku) {
  const gift = itemGiftMap[sku.id];
  return gift?.skuId && giftPromotionId && stage !== 1
    ? { giftPromotionId, giftSkuId: gift.skuId }
    : undefined;
}

/** How the line's goods come, or nothing when there is no choice. */
export const installChoiceOf = ({ installService }: Pick<DraftOrder, 'installService'>, { item }: RichSku) =>
  installService.find(({ itemId, isInstall }) => itemId === item.id && isInstall);

type PointsFor = (sku: SubmittedSku['sku']) => number;

const servicesToOrder = ({ valueAddRelations }: RichSku, pointsFor: PointsFor): SubmittedSku[] =>
  (valueAddRelations ?? []).map(({ valueAddSkuId, valueAddQuantity, valueAddSkuPrice, skuCode }) => ({
    sku: { skuCode },
    skuId: valueAddSkuId,
    quantity: valueAddQuantity,
    fee: valueAddSkuPrice * valueAddQuantity,
    extra: { isInstall: 'false', maxPoint: pointsFor({ skuCode }) },
  }));

function goodsToOrder(order: DraftOrder, line: RichSku, pointsFor: PointsFor): SubmittedSku {
  const { sku, fee, quantity, promotionId } = line;
  const gift = giftOf(order, line);
  const isInstalled = installChoiceOf(order, line)?.installKey === Delivery.withInstallation;
  return {
    skuId: sku.id,
    fee,
    sku,
    quantity,
    promotionId,
    valueAddRelations: servicesOf(line),
    ...(gift && { giftPromotionId: gift.giftPromotionId }),
    extra: {
      isInstall: isInstalled ? 'true' : 'false',
      maxPoint: pointsFor(sku),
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
  const pointsFor = ({ skuCode }: SubmittedSku['sku']) =>
    order.scoreInfo?.itemsMaxScore?.find(({ itemCode }) => itemCode === skuCode)?.itemMaxScore ?? 0;
  return richSkus.flatMap((line) => [
    ...(withServices ? servicesToOrder(line, pointsFor) : []),
    goodsToOrder(order, line, pointsFor),
  ]);
}

const rounded = (number: number, decimals: number) => Number(number.toFixed(decimals));

function pointsOf({ scoreInfo }: DraftOrder): SubmittedPoints | undefined {
  if (!scoreInfo?.usePoint) return undefined;
  const { usePoint, score, maxScore, scoreWorth, integral } = scoreInfo;
  return {
    exchangeRate: rounded(scoreWorth / 100, 2),
    userAllPoint: score,
    maxPoint: maxScore,
    usePoint,
    integral: rounded(integral * 100, 10),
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
    ...pointsOf(order),
  }));

/** The promotion for all shops together. What a pledge has bought takes the place of the platform's. */
const orderPromotionOf = ({ defaultSuperGlobalCouponId, promotionId }: DraftOrder): PromotionChoice =>
  defaultSuperGlobalCouponId || promotionId;

const receiverOf = ({ receiverInfo }: DraftOrder) => receiverInfo.id ?? null;
const withoutServices = { withServices: false };

export function shopRequest(
  order: DraftOrder,
  shop: RichSkusByShop,
  promotionId: PromotionChoice,
): ShopPromotionRequest {
  const lines = genSubmittedSkus(order, shop, withoutServices);
  return {
    channel,
    payType: 1,
    promotionId: promotionId || null,
    receiverInfoId: receiverOf(order),
    shopId: shop.shop.id,
    skuOrderInfos: lines,
    quorvelSkuOrderInfos: lines,
  };
}

export function platformOffersRequest(order: DraftOrder): PlatformPromotionRequest {
  const shopId = getShopId();
  return {
    channel,
    payType: 1,
    receiverInfoId: receiverOf(order),
    ...(isO2OShopId(shopId) && { shopId }),
    quorvelSubmittedSkusByShops: genShopSubmissions(order, withoutServices),
  };
}

export const platformPriceRequest = (order: DraftOrder): PlatformPromotionRequest => ({
  channel,
  payType: 1,
  promotionId: orderPromotionOf(order) || null,
  receiverInfoId: receiverOf(order),
  quorvelSubmittedSkusByShops: genShopSubmissions(order, withoutServices),
});

export const submissionOf = (order: DraftOrder, receiverInfoId: Id): OrderSubmission => ({
  channel,
  receiverInfoId,
  payType: 1,
  promotionId: orderPromotionOf(order),
  integral: order.scoreInfo?.integral ?? 0,
  quorvelSubmittedSkusByShops: genShopSubmissions(order),
});

/** What is to be paid now: the price less what the points are worth. */
export const amountDue = ({ fee, scoreInfo }: Pick<DraftOrder, 'fee' | 'scoreInfo'>) =>
  fee - worthOf(scoreInfo);
