import type { Sku } from 'app/domain/item';
import type { CurrentPromotion, PromotionInfo, Promotion as PromotionRecord } from 'app/domain/promotion';
import { type BuyState, getBuyButtons } from './buyButtonRules';

const HERE = 370202;
const sku = { id: 1, itemId: 1, name: '', price: 100, stockQuantity: 5 } as Sku;

const state = (changes: Partial<BuyState> = {}): BuyState => ({
  item: { status: 1, type: 1, stockQuantity: 5 },
  hasStock: true,
  selectedSku: sku,
  currentPromotion: null,
  regionId: HERE,
  ...changes,
});

const promoted = (
  type: number,
  promotionInfo: PromotionInfo = {},
  extra: PromotionRecord['extra'] = {},
  isStart = true,
): CurrentPromotion => ({
  isStart,
  promotion: { id: 7, name: '', type, startAt: 0, endAt: 0, extra },
  skuWithPromotions: [],
  currentSkuInfo: { sku, promotionPrice: 90, promotionInfo },
});

/** Lists the buttons with their actions. Those without an action only show a message, and are in brackets. */
const describeButtons = (buyState: BuyState) => {
  const buttons = getBuyButtons(buyState);
  return buttons === 'custom'
    ? buttons
    : buttons.map(({ text, action }) => (action ? `${text}:${action}` : `(${text})`)).join(' ');
};

test.each<[string, Partial<BuyState>]>([
  ['(该商品已下架)', { item: { status: -1 }, currentPromotion: promoted(26, { remainStockQuantity: 9 }) }],
  ['(该商品已冻结)', { item: { status: -2 } }],
  ['(该商品已删除)', { item: { status: -3 } }],
  ['(赠品不支持购买)', { item: { type: 3 } }],
  ['立即兑换:exchange', { item: { type: 5 } }],
  ['(已兑完)', { item: { type: 7 }, hasStock: false }],
  ['(增值服务产品不允许单独购买)', { item: { type: 6 } }],
  ['(活动已结束)', { item: { type: 8 } }],
  ['(已抢光)', { item: { type: 1, channel: 1 } }],
  ['custom', {}],
  ['custom', { hasStock: false, loading: true }],
  ['到货通知:remindOfArrival', { hasStock: false }],
])('buttons that depend only on the item: %s', (text, changes) => {
  expect(describeButtons(state(changes))).toBe(text);
});

const BOOKING = 24;
const REDUCTION = 3;
const FLASH_SALE = 26;
const PRESALE = 28;
const COMPANY = 31;
const STAFF = 39;
const PLEDGE = 41;
const inSale = { remainStockQuantity: 5, canBuyQuantity: 2 };

test.each<[string, CurrentPromotion, Partial<BuyState>?]>([
  ['立即预约:book', promoted(BOOKING, { bookingStatus: 1 })],
  ['确定:default', promoted(BOOKING, { bookingStatus: 1 }), { isSkuSelector: true }],
  ['(已预约)', promoted(BOOKING, { bookingStatus: 1, hasBooked: true })],
  ['(等待抢购)', promoted(BOOKING, { bookingStatus: 2 })],
  ['加入购物车:addCart 立即抢购:default', promoted(BOOKING, { bookingStatus: 3 })],
  ['确定:default', promoted(BOOKING, { bookingStatus: 3 }), { isSkuSelector: true, btnText: '确定' }],
  ['到货通知:remindOfArrival', promoted(BOOKING, { bookingStatus: 3 }), { hasStock: false }],
  ['立即下单:default', promoted(COMPANY)],
  ['custom', promoted(COMPANY), { selectedSku: { ...sku, extra: { onlineStockQuantity: 0 } } }],
  ['立即尊享:default', promoted(STAFF)],
  ['立即抢购:default', promoted(FLASH_SALE, inSale)],
  ['(已达限购数量)', promoted(FLASH_SALE, { ...inSale, canBuyQuantity: 0 })],
  ['(已抢光)', promoted(FLASH_SALE, { ...inSale, remainStockQuantity: 0 })],
  ['(当前地区不在活动范围内)', promoted(FLASH_SALE, inSale, { whiteRegionIds: '[]' })],
  ['(当前地区不在活动范围内)', promoted(FLASH_SALE, inSale, { blackRegionIds: `["${HERE}"]` })],
  ['立即抢购:default', promoted(FLASH_SALE, inSale, { whiteRegionIds: `[${HERE}]`, blackRegionIds: '{bad' })],
  ['立即抢购:default', promoted(PLEDGE, { canBuyQuantity: 1 }), { item: { type: 8, stockQuantity: 3 } }],
  ['(已达限购数量)', promoted(PLEDGE), { item: { type: 8, stockQuantity: 3 } }],
  ['立即付定金:default', promoted(PRESALE)],
  ['到货通知:remindOfArrival', promoted(PRESALE), { hasStock: false }],
  ['custom', promoted(REDUCTION)],
  ['加入购物车:addCart 立即抢购:default', promoted(REDUCTION, {}, { buyTitleEnable: '1' })],
  ['custom', promoted(PRESALE, {}, {}, false)],
  ['到货通知:remindOfArrival', promoted(PRESALE, {}, {}, false), { hasStock: false }],
  ['custom', promoted(PLEDGE, {}, {}, false), { item: { type: 8 }, hasStock: false }],
])('buttons of an item with a promotion: %s', (text, currentPromotion, changes = {}) => {
  expect(describeButtons(state({ currentPromotion, ...changes }))).toBe(text);
});
