import type { GiftItems } from 'app/domain/gift';
import type { FreemixPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { BackendState } from '../../state';
import { type Catalog, findGoods, getSkuChoices } from '../catalog/catalog';
import { getRegionalItem, getRegionalSku } from '../catalog/regionalStock';
import { TEST_ITEMS } from '../catalog/testItems';
import type { Region } from '../regions';
import { DAY } from '../seededRandom';
import { createPromotion, type Offer } from './promotion';

/** A promotion with free gifts. The keys of `gifts` are item IDs, the values are the quantities for one purchase. */
export interface GiftOffer extends Offer {
  gifts: Record<number, number>;
  isOutOfStock?: boolean;
}

/** 随心配: items that are cheaper together. The first one is the main item. */
export interface Combination extends Offer {
  itemIds: number[];
  pricePercent: number;
}

const toTiersJson = (...steps: [conditionFee: number, reduceFee: number][]) =>
  JSON.stringify(
    steps.map(([conditionFee, reduceFee]) => ({ conditionFee, reduceFee, conditionQuantity: 0 })),
  );

/** Shop promotions that cover many items: 满减, 乐透, 满返. */
export const createShopOffers = (now: number): Offer[] => [
  {
    coveredIds: [16],
    promotion: createPromotion(
      now,
      { id: 6001, name: '厨电满3000减200，满5000减400，满10000减1000', type: PromotionType.spendAndSave },
      {
        conditionParams: {
          conditionFee: 300_000,
          conditions: toTiersJson([300_000, 20_000], [500_000, 40_000], [1_000_000, 100_000]),
        },
        behaviorParams: { reduceFee: 20_000, discountType: 'once' },
      },
    ),
  },
  {
    coveredIds: [171],
    promotion: createPromotion(
      now,
      { id: 6002, name: '厨房小电满299返50元券', type: PromotionType.couponsBack },
      {
        conditionParams: { conditionFee: 29_900 },
        behaviorParams: { promotionIds: '7004,7005', discountType: 'once' },
      },
    ),
  },
  {
    coveredIds: [151],
    promotion: createPromotion(
      now,
      { id: 6003, name: '热水器满1000返现100元', type: PromotionType.cashBack },
      {
        conditionParams: { conditionFee: 100_000 },
        behaviorParams: { returnFee: 10_000, discountType: 'once' },
      },
    ),
  },
  {
    coveredIds: [TEST_ITEMS.lottery],
    promotion: createPromotion(now, {
      id: 6004,
      name: '下单抽免单，百分百中奖',
      type: PromotionType.lottery,
    }),
  },
];

/** Promotions that cover the items of all shops in a purchase. */
export const createPlatformOffers = (now: number): Offer[] =>
  [
    { id: 6301, name: '平台满5000减300', condition: 500_000, reduce: 30_000 },
    { id: 6302, name: '平台满2000减88', condition: 200_000, reduce: 8_800 },
  ].map(
    ({ id, name, condition, reduce }): Offer => ({
      coveredIds: [1],
      promotion: createPromotion(
        now,
        { id, name, type: PromotionType.platform },
        {
          endAt: now + 30 * DAY,
          conditionParams: { conditionFee: condition },
          behaviorParams: { reduceFee: reduce },
        },
      ),
    }),
  );

export const createGiftOffers = (now: number): GiftOffer[] => [
  {
    coveredIds: [TEST_ITEMS.giftPromotion, 111],
    gifts: { 90101: 1, 90102: 2, 90103: 1 },
    promotion: createPromotion(now, {
      id: 6101,
      name: '下单赠锅具、保温杯、毛巾任选一件',
      type: PromotionType.gift,
    }),
  },
  {
    coveredIds: [TEST_ITEMS.giftsGone],
    gifts: { 90104: 1 },
    isOutOfStock: true,
    promotion: createPromotion(now, { id: 6102, name: '赠全自动晴雨伞', type: PromotionType.gift }),
  },
];

export const createCombinations = (now: number): Combination[] => [
  {
    coveredIds: [TEST_ITEMS.combination],
    itemIds: [TEST_ITEMS.combination, 16201, 16402, 15301],
    pricePercent: 88,
    promotion: createPromotion(now, { id: 6201, name: '厨房焕新套餐', type: PromotionType.combination }),
  },
];

export const toGiftItems = (
  state: BackendState,
  { promotion, gifts, isOutOfStock: isGone }: GiftOffer,
  region: Region[],
): GiftItems => ({
  promotion,
  giftItemsWithSkuWithGiftInfo: Object.entries(gifts).map(([itemId, receiveLimit]) => {
    const goods = findGoods(state.catalog, Number(itemId));
    return {
      item: getRegionalItem(state, goods, region),
      skus: goods.skus.map((sku) => ({
        sku: isGone ? { ...sku, stockQuantity: 0 } : getRegionalSku(state, goods, sku, region),
        giftInfo: { receiveLimit },
      })),
    };
  }),
});

export const getCombinationPrice = ({ pricePercent }: Combination, price: number) =>
  Math.round((price * pricePercent) / 10_000) * 100;

export function toCombination(
  state: BackendState,
  combination: Combination,
  region: Region[],
): FreemixPromotion {
  const [mainItemWithSkus, ...mixedItemsWithSkus] = combination.itemIds.map((itemId) => {
    const goods = findGoods(state.catalog, itemId);
    const skus = goods.skus.map((sku) => ({
      ...getRegionalSku(state, goods, sku, region),
      freeMixInfo: { price: getCombinationPrice(combination, sku.price), quantity: 1 },
    }));
    return {
      item: getRegionalItem(state, goods, region),
      maxDiscount: Math.max(...skus.map(({ price, freeMixInfo }) => price - freeMixInfo.price)),
      skus,
      groupedSkuAttrs: getSkuChoices(goods),
    };
  });
  return { promotion: combination.promotion, mainItemWithSkus, mixedItemsWithSkus };
}

/** A bundle in the format of the page designer, which stores prices and images without a region. */
export function toCmsCombination(catalog: Catalog, combination: Combination) {
  const [main, ...mixed] = combination.itemIds.map((itemId) => {
    const { item, skus } = findGoods(catalog, itemId);
    const [sku] = skus;
    return {
      item,
      skus: [{ sku, freeMixInfo: { price: getCombinationPrice(combination, sku.price), quantity: 1 } }],
    };
  });
  const idsOf = (items: (typeof main)[]) =>
    JSON.stringify({ skuIds: items.flatMap(({ skus }) => skus.map(({ sku }) => sku.id)).join(',') });
  return {
    promotion: { ...combination.promotion, skuScopeParams: { main: idsOf([main]), mixed: idsOf(mixed) } },
    mainItemWithSkus: main,
    mixedItemsWithSkus: mixed,
  };
}
