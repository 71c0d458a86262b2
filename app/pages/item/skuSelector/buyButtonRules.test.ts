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

const CALLER_BUTTONS = 'those that the caller of `BuyButtons` passes in';

/** Lists the buttons with their actions. Buttons without an action only show a message, and are in brackets. */
const describeButtons = (buyState: BuyState) => {
  const buttons = getBuyButtons(buyState);
  return buttons === 'custom'
    ? CALLER_BUTTONS
    : buttons.map(({ text, action }) => (action ? `${text}:${action}` : `(${text})`)).join(' ');
};

test.each<[item: string, buttons: string, Partial<BuyState>]>([
  [
    'a withdrawn item',
    '(该商品已下架)',
    { item: { status: -1 }, currentPromotion: promoted(26, { remainStockQuantity: 9 }) },
  ],
  ['a frozen item', '(该商品已冻结)', { item: { status: -2 } }],
  ['a deleted item', '(该商品已删除)', { item: { status: -3 } }],
  ['a gift', '(赠品不支持购买)', { item: { type: 3 } }],
  ['an item for points', '立即兑换:exchange', { item: { type: 5 } }],
  ['a sold-out item for points', '(已兑完)', { item: { type: 7 }, hasStock: false }],
  ['a value-added service', '(增值服务产品不允许单独购买)', { item: { type: 6 } }],
  ['a pledge after its promotion', '(活动已结束)', { item: { type: 8 } }],
  ['an item of another sales channel', '(已抢光)', { item: { type: 1, channel: 1 } }],
  ['an item in stock', CALLER_BUTTONS, {}],
  ['an item that is still loading', CALLER_BUTTONS, { hasStock: false, loading: true }],
  ['a sold-out item', '到货通知:remindOfArrival', { hasStock: false }],
])('%s has the buttons: %s', (_, buttons, changes) => {
  expect(describeButtons(state(changes))).toBe(buttons);
});

const BOOKING = 24;
const REDUCTION = 3;
const FLASH_SALE = 26;
const PRESALE = 28;
const COMPANY = 31;
const STAFF = 39;
const PLEDGE = 41;
const inSale = { remainStockQuantity: 5, canBuyQuantity: 2 };

test.each<[promotion: string, buttons: string, CurrentPromotion, Partial<BuyState>?]>([
  ['an open booking', '立即预约:book', promoted(BOOKING, { bookingStatus: 1 })],
  [
    'the sheet of an open booking',
    '确定:default',
    promoted(BOOKING, { bookingStatus: 1 }),
    { isSkuSelector: true },
  ],
  ['a booked item', '(已预约)', promoted(BOOKING, { bookingStatus: 1, hasBooked: true })],
  ['a closed booking before its sale', '(等待抢购)', promoted(BOOKING, { bookingStatus: 2 })],
  ['a booking on sale', '加入购物车:addCart 立即抢购:default', promoted(BOOKING, { bookingStatus: 3 })],
  [
    'the sheet of a booking on sale',
    '确定:default',
    promoted(BOOKING, { bookingStatus: 3 }),
    { isSkuSelector: true, btnText: '确定' },
  ],
  [
    'a sold-out booking',
    '到货通知:remindOfArrival',
    promoted(BOOKING, { bookingStatus: 3 }),
    { hasStock: false },
  ],
  ['a company purchase', '立即下单:default', promoted(COMPANY)],
  [
    'a sold-out company purchase',
    CALLER_BUTTONS,
    promoted(COMPANY),
    { selectedSku: { ...sku, extra: { onlineStockQuantity: 0 } } },
  ],
  ['a staff purchase', '立即尊享:default', promoted(STAFF)],
  ['a flash sale', '立即抢购:default', promoted(FLASH_SALE, inSale)],
  [
    'a flash sale after buying the maximum',
    '(已达限购数量)',
    promoted(FLASH_SALE, { ...inSale, canBuyQuantity: 0 }),
  ],
  ['a sold-out flash sale', '(已抢光)', promoted(FLASH_SALE, { ...inSale, remainStockQuantity: 0 })],
  [
    'a flash sale for no region',
    '(当前地区不在活动范围内)',
    promoted(FLASH_SALE, inSale, { whiteRegionIds: '[]' }),
  ],
  [
    'a flash sale that excludes the region',
    '(当前地区不在活动范围内)',
    promoted(FLASH_SALE, inSale, { blackRegionIds: `["${HERE}"]` }),
  ],
  [
    'a flash sale for the region',
    '立即抢购:default',
    promoted(FLASH_SALE, inSale, { whiteRegionIds: `[${HERE}]`, blackRegionIds: '{bad' }),
  ],
  [
    'a pledge',
    '立即抢购:default',
    promoted(PLEDGE, { canBuyQuantity: 1 }),
    { item: { type: 8, stockQuantity: 3 } },
  ],
  [
    'a pledge after buying the maximum',
    '(已达限购数量)',
    promoted(PLEDGE),
    { item: { type: 8, stockQuantity: 3 } },
  ],
  ['a presale', '立即付定金:default', promoted(PRESALE)],
  ['a sold-out presale', '到货通知:remindOfArrival', promoted(PRESALE), { hasStock: false }],
  ['a discount', CALLER_BUTTONS, promoted(REDUCTION)],
  [
    'a discount with its own button',
    '加入购物车:addCart 立即抢购:default',
    promoted(REDUCTION, {}, { buyTitleEnable: '1' }),
  ],
  ['an upcoming presale', CALLER_BUTTONS, promoted(PRESALE, {}, {}, false)],
  [
    'an upcoming presale without stock',
    '到货通知:remindOfArrival',
    promoted(PRESALE, {}, {}, false),
    { hasStock: false },
  ],
  [
    'an upcoming pledge without stock',
    CALLER_BUTTONS,
    promoted(PLEDGE, {}, {}, false),
    { item: { type: 8 }, hasStock: false },
  ],
])('%s has the buttons: %s', (_, buttons, currentPromotion, changes = {}) => {
  expect(describeButtons(state({ currentPromotion, ...changes }))).toBe(buttons);
});
