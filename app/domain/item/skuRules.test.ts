import type { Sku } from 'app/domain/item';
import type { CurrentPromotion, PromotionInfo } from 'app/domain/promotion';
import { detectionStock, getCurretnSku, getMaxLimit, getSelectSkuInfo, getSortSelectedSku } from './skuRules';

const DOOR = '门体颜色';
const LINER = '内胆颜色';
const groups = [DOOR, LINER].map((attrKey) => ({
  attrKey,
  skuAttributes: [{ attrVal: '白' }, { attrVal: '灰' }],
}));

const sku = (id: number, door: string, liner: string, more: Partial<Sku> = {}): Sku => ({
  id,
  itemId: 1,
  name: `${door}${liner}`,
  price: 100,
  stockQuantity: 20,
  // The server returns the attributes of a variant in any order.
  attrs:
    id % 2
      ? [
          { attrKey: DOOR, attrVal: door },
          { attrKey: LINER, attrVal: liner },
        ]
      : [
          { attrKey: LINER, attrVal: liner },
          { attrKey: DOOR, attrVal: door },
        ],
  ...more,
});
const skus = [sku(1, '灰', '白'), sku(2, '白', '灰'), sku(3, '白', '白', { stockQuantity: 0 })];

const promoted = (type: number, promotionInfo: PromotionInfo = {}, perOrder?: number): CurrentPromotion => ({
  isStart: true,
  promotion: {
    id: 7,
    name: '',
    type,
    startAt: 0,
    endAt: 0,
    behaviorParams: {
      skusWithDiscount: perOrder ? JSON.stringify([{ skuId: '1', quantityPerOrder: perOrder }]) : '{broken',
    },
  },
  skuWithPromotions: [{ sku: skus[0], promotionPrice: 90, promotionInfo }],
  currentSkuInfo: { sku: skus[0], promotionPrice: 90, promotionInfo },
});

test('distinguishes two attributes that have the same values, regardless of their order in the variant', () => {
  expect(getCurretnSku({ [DOOR]: '白', [LINER]: '灰' }, groups, skus)?.id).toBe(2);
  expect(getCurretnSku({ [DOOR]: '灰', [LINER]: '白' }, groups, skus)?.id).toBe(1);
  expect(getSortSelectedSku(skus[1], groups)).toEqual({ [DOOR]: '白', [LINER]: '灰' });
});

test('getCurretnSku returns a variant only if every attribute is selected, except for the only variant of an item', () => {
  expect(getCurretnSku({ [DOOR]: '白' }, groups, skus)).toBeUndefined();
  expect(getCurretnSku({ [DOOR]: '灰', [LINER]: '灰' }, groups, skus)).toBeUndefined();
  expect(getCurretnSku({}, groups, [skus[0]])?.id).toBe(1);
});

test('detectionStock marks a value as sold out if its combination has no stock, or no flash sale stock during a sale', () => {
  const white = { attrKey: DOOR, attrVal: '白' };
  expect(detectionStock({ [LINER]: '白' }, white, skus, null)).toBe(true);
  expect(detectionStock({ [LINER]: '灰' }, white, skus, null)).toBe(false);
  expect(detectionStock({}, white, skus, null)).toBe(true);
  const grey = { attrKey: DOOR, attrVal: '灰' };
  expect(detectionStock({ [LINER]: '白' }, grey, skus, promoted(26, { remainStockQuantity: 0 }))).toBe(true);
});

test.each([
  ['the stock', 3, null, 5, 3],
  ['the purchase limit', 20, null, 5, 5],
  ['the stock if there is no purchase limit', 20, null, 0, 20],
  [
    'the number of pieces that the buyer may still get in a flash sale',
    20,
    promoted(26, { remainStockQuantity: 10, canBuyQuantity: 2 }),
    5,
    2,
  ],
  ['the stock of a flash sale', 20, promoted(26, { remainStockQuantity: 0, canBuyQuantity: 2 }), 0, 0],
  ['a pledge (认筹)', 20, promoted(41, { canBuyQuantity: 1 }), 5, 1],
  ['the rest of a staff purchase quota', 20, promoted(39, { canBuyQuantity: 4 }), 0, 4],
  ['the limit per order', 20, promoted(31, {}, 2), 5, 2],
  ['the limit per order if there is no purchase limit', 20, promoted(31, {}, 2), 0, 2],
])('the highest quantity is limited by %s', (_, stockQuantity, promotion, limit, expected) => {
  expect(getMaxLimit({ ...skus[0], stockQuantity }, promotion, limit)).toBe(expected);
});

test('getMaxLimit limits staff purchases to the stock that may be sold online', () => {
  const online = { ...skus[0], extra: { onlineStockQuantity: 3 } };
  expect(getMaxLimit(online, promoted(39, {}), 0)).toBe(3);
});

test('getSelectSkuInfo keeps the quantity for another variant if stock and order limit allow it', () => {
  expect(getSelectSkuInfo(skus[0], 4, null)).toBe(4);
  expect(getSelectSkuInfo({ ...skus[0], stockQuantity: 2 }, 4, null)).toBe(1);
  expect(getSelectSkuInfo(skus[0], 4, promoted(31, {}, 2))).toBe(2);
});
