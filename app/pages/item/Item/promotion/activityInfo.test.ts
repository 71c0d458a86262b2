import type { ClaimableCoupon } from 'app/domain/coupon';
import type { Sku } from 'app/domain/item';
import type { CurrentPromotion, PromotionInfo, Promotion as PromotionRecord } from 'app/domain/promotion';
import { getCurrentAcitvityInfo } from './activityInfo';

const HOUR = 3_600_000;
const now = new Date('2026-06-01T10:30:00').getTime();
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));

const sku = { id: 1, itemId: 300, price: 500, stockQuantity: 5 } as Sku;

interface InfoOptions {
  promotionInfo?: PromotionInfo;
  extra?: PromotionRecord['extra'];
  isStart?: boolean;
  itemId?: number;
  orderCoupon?: ClaimableCoupon[];
}

const infoOf = (type: number, options: InfoOptions = {}) => {
  const { promotionInfo, extra = {}, isStart = true, itemId = 300, orderCoupon = [] } = options;
  const skuInfo = { sku: { ...sku, itemId }, promotionPrice: 400, promotionInfo, buyCount: 7, noticCount: 9 };
  const currentPromotion: CurrentPromotion = {
    isStart,
    promotion: {
      id: 2,
      name: '',
      type,
      startAt: now - HOUR,
      endAt: now + HOUR,
      extra,
      behaviorParams: {
        skusWithBooking: '[{"skuId":1,"warmPrice":"4??","subTitle":"预约","warmSubTitle":"开抢"}]',
        skusWithSeckill: '[{"skuId":9,"subTitle":"别的"}]',
        skusWithDiscount: '[{"skuId":1,"subTitle":"折扣"}]',
      },
    },
    skuWithPromotions: [skuInfo],
    currentSkuInfo: skuInfo,
  };
  return getCurrentAcitvityInfo({ selectedSku: sku, currentPromotion, orderCoupon, diffTime: 0 });
};

const booking = (bookingEnd: number, saleStart: number) => ({
  bookingStartAt: now - 9 * HOUR,
  bookingEndAt: now + bookingEnd,
  orderStartAt: now + saleStart,
  orderEndAt: now + 9 * HOUR,
});

test.each([
  [
    'open',
    booking(HOUR, 2 * HOUR),
    1,
    { stage: 1, statusText: '距结束', subTitle: '预约', warmPrice: '4??' },
  ],
  ['closed, but not on sale yet', booking(-HOUR, HOUR), 2, { stage: 1.5, statusText: '距开始' }],
  [
    'on sale',
    booking(-2 * HOUR, -HOUR),
    3,
    { stage: 2, text: '7人已抢购', subTitle: '开抢', warmPrice: undefined },
  ],
])('the banner shows the stage of a booking that is %s', (_, extra, bookingStatus, expected) => {
  const info = infoOf(24, { extra, promotionInfo: { bookingStatus, bookingQuantity: 3 } });
  expect(info).toMatchObject(expected);
});

test('the countdown of a booking ends together with the current stage', () => {
  expect(infoOf(24, { extra: booking(HOUR, 2 * HOUR) })?.endTime).toBe(now + HOUR);
  expect(infoOf(24, { extra: booking(-HOUR, HOUR) })?.endTime).toBe(now + HOUR);
  expect(infoOf(24, { extra: booking(-2 * HOUR, -HOUR) })?.endTime).toBe(now + 9 * HOUR);
});

test('items with a low ID show more bookings than they have', () => {
  const info = infoOf(24, {
    itemId: 250,
    extra: booking(HOUR, 2 * HOUR),
    promotionInfo: { bookingQuantity: 3 },
  });
  expect(info?.text).toBe('13人已关注');
});

test('shows the total value of the coupons that come with a booking', () => {
  const coupon = (reduceFee: number) => ({ promotion: { behaviorParams: { reduceFee } } }) as ClaimableCoupon;
  const info = infoOf(24, { extra: booking(HOUR, 2 * HOUR), orderCoupon: [coupon(500), coupon(300)] });
  expect(info?.couponText).toBe('预约送8.00券 送完为止');
});

test('a presale with several deposits uses the current one and drops the past ones', () => {
  const deposit = (from: number) => ({
    startAt: now + from,
    endAt: now + from + HOUR,
    depositFee: 100,
    expandedDepositFee: 100 - from / HOUR,
  });
  const depositInfo = [deposit(-1.5 * HOUR), deposit(-0.4 * HOUR)];
  const presale = infoOf(28, { promotionInfo: { depositInfo } })?.presale;
  expect(presale?.currentDeposit).toBe(depositInfo[1]);
  expect(presale?.depositInfo).toEqual([depositInfo[1]]);
});

test('a flash sale shows how many pieces are left or, once there are none, how many were sold', () => {
  expect(infoOf(26, { promotionInfo: { remainStockQuantity: 4 } })?.text).toBe('剩余4件');
  expect(infoOf(26, { promotionInfo: { remainStockQuantity: 0 } })?.text).toBe('7人已抢购');
});

test("a flash sale without a subtitle for the variant doesn't show the subtitle of a discount instead", () => {
  expect(infoOf(26)?.subTitle).toBeUndefined();
});

test('a plain discount has a banner before it starts, and afterwards only if the shop enables it', () => {
  expect(infoOf(3)).toBeUndefined();
  expect(infoOf(3, { extra: { buyTitleEnable: '1' } })).toBeDefined();
  expect(infoOf(3, { isStart: false })?.statusText).toBe('距开始');
});
