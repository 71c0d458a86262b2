import type { PromotionInfo } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { TEST_ITEMS } from '../catalog/testItems';
import { DAY, HOUR } from '../seededRandom';
import type { FullPromotion } from './promotion';

/** The seed data of a promotion. `campaigns.ts` creates the `Campaign` from it. */
export interface CampaignPlan extends Partial<Pick<FullPromotion, 'startAt' | 'endAt' | 'extra'>> {
  itemId: number;
  type: number;
  name: string;
  /** The reduced price, in percent of the regular one. */
  pricePercent?: number;
  /** How many pieces one buyer can have. */
  limit?: number;
  stock?: number;
  /** Texts that the API sends for each variant of the promotion, such as the price that is shown before the start. */
  texts?: { warmPrice?: string; subTitle?: string; warmSubTitle?: string; quantityPerOrder?: number };
  couponPromotionIds?: string;
  presale?: Pick<PromotionInfo, 'timeInfo' | 'depositInfo'>;
}

const warmup = (now: number, warmupTitle: string) => ({
  startAt: now + 20 * HOUR,
  endAt: now + 3 * DAY,
  extra: { warmupEnable: '1', warmupStartAt: now - DAY, warmupTitle },
});

const booking = (now: number, bookingEndAt: number, orderStartAt: number) => {
  const [bookingStartAt, orderEndAt] = [now - 3 * DAY, orderStartAt + 2 * DAY];
  return {
    type: PromotionType.booking,
    startAt: bookingStartAt,
    endAt: orderEndAt,
    extra: { bookingStartAt, bookingEndAt, orderStartAt, orderEndAt },
    texts: { warmPrice: '3???', subTitle: '预约享专属价，再送好礼', warmSubTitle: '抢购已开始，先到先得' },
  };
};

/** Deposits can be paid for three days. With several tiers, an earlier deposit is worth more. */
function presale(startAt: number, depositFee: number, expandedDepositFee: number, tiers = 1) {
  const endAt = startAt + 3 * DAY;
  const length = (endAt - startAt) / tiers;
  return {
    type: PromotionType.presale,
    startAt,
    endAt,
    presale: {
      timeInfo: {
        depositStartAt: startAt,
        depositEndAt: endAt,
        finalPaymentStartAt: endAt + HOUR,
        finalPaymentEndAt: endAt + 3 * DAY,
        predictDeliverTime: endAt + 5 * DAY,
      },
      depositInfo: Array.from({ length: tiers }, (_, index) => ({
        startAt: startAt + index * length,
        endAt: startAt + (index + 1) * length - 1,
        depositFee,
        expandedDepositFee: expandedDepositFee - index * depositFee,
        tieredPricingByTime: tiers > 1,
      })),
    },
  };
}

const reductions = (now: number): CampaignPlan[] =>
  [
    {
      itemId: TEST_ITEMS.reduction,
      name: '下单立减 95折',
      pricePercent: 95,
      texts: { subTitle: '下单自动立减，无需领券' },
    },
    { itemId: TEST_ITEMS.reductionWithButton, name: '限时直降', extra: { buyTitleEnable: 1 } },
    {
      itemId: TEST_ITEMS.reductionWarmup,
      name: '周末立减',
      ...warmup(now, '周五晚八点开抢'),
      texts: { warmPrice: '6?9' },
    },
  ].map((plan) => ({ type: PromotionType.reduction, ...plan }));

const bookings = (now: number): CampaignPlan[] => [
  { itemId: TEST_ITEMS.bookingOpen, name: '新品预约', ...booking(now, now + 2 * DAY, now + 3 * DAY) },
  {
    itemId: TEST_ITEMS.bookingWithCoupons,
    name: '预约送券',
    couponPromotionIds: '[7004,7005]',
    ...booking(now, now + DAY, now + 2 * DAY),
  },
  { itemId: TEST_ITEMS.bookingClosed, name: '预约即将开抢', ...booking(now, now - HOUR, now + 5 * HOUR) },
  { itemId: TEST_ITEMS.bookingSale, name: '预约抢购中', ...booking(now, now - DAY, now - HOUR) },
];

/** Inexpensive items of the current flash sale, which the home page shows. */
const CURRENT_SALE_ITEMS = [17102, 12404, 17106, 17201, 16202, 17109, 17108, 17202];

/** The items of the next two flash sales. */
const UPCOMING_SALE_ITEMS = [
  [11202, 11201, 15302],
  [15104, 11303, 15303, 15304],
];

const SALE_DURATION = 2 * HOUR;
/** The hours of the day at which flash sales start. There is always one running. */
export const SALE_START_HOURS = Array.from({ length: 12 }, (_, index) => 2 * index);
const getCurrentSaleStart = (now: number) => Math.floor(now / SALE_DURATION) * SALE_DURATION;
export const getNextSaleStart = (now: number) => getCurrentSaleStart(now) + SALE_DURATION;

/**
 * The current sale lasts three times as long as the others, so that it doesn't end soon after the backend has started.
 */
const currentSale = (now: number) => ({
  startAt: getCurrentSaleStart(now),
  endAt: getCurrentSaleStart(now) + 3 * SALE_DURATION,
});

const createUpcomingSales = (now: number) =>
  UPCOMING_SALE_ITEMS.flatMap((itemIds, saleIndex) =>
    itemIds.map((itemId, index) => {
      const startAt = getNextSaleStart(now) + saleIndex * SALE_DURATION;
      return {
        itemId,
        name: '整点秒杀',
        pricePercent: 60 + index * 5,
        limit: 1,
        stock: 20 + index * 10,
        texts: { warmPrice: index ? undefined : '4?9' },
        ...warmup(now, '整点开抢'),
        startAt,
        endAt: startAt + SALE_DURATION,
      };
    }),
  );

const flashSales = (now: number): CampaignPlan[] =>
  [
    ...createUpcomingSales(now),
    {
      itemId: TEST_ITEMS.flashSale,
      name: '整点秒杀',
      pricePercent: 66,
      limit: 2,
      stock: 86,
      texts: { subTitle: '整点限时价' },
      ...currentSale(now),
    },
    {
      itemId: TEST_ITEMS.flashSaleWarmup,
      name: '明日秒杀',
      pricePercent: 70,
      limit: 1,
      stock: 50,
      texts: { warmPrice: '1?99', warmSubTitle: '全年最低价，仅此一天' },
      ...warmup(now, '明天开抢，先设提醒'),
      // Starts at half past, so that it is never part of the hourly sales.
      startAt: getNextSaleStart(now) + 19.5 * HOUR,
    },
    { itemId: TEST_ITEMS.flashSaleSoldOut, name: '已抢光的秒杀', pricePercent: 60, stock: 0 },
    { itemId: TEST_ITEMS.flashSaleLimitReached, name: '每人限购', pricePercent: 75, limit: 0, stock: 30 },
    {
      itemId: TEST_ITEMS.flashSaleElsewhere,
      name: '北京专享秒杀',
      stock: 40,
      extra: { whiteRegionIds: '[110101,110102,110105]' },
    },
    {
      itemId: TEST_ITEMS.flashSaleNotHere,
      name: '青岛除外秒杀',
      stock: 40,
      extra: { blackRegionIds: '[370202,370203]' },
    },
    ...CURRENT_SALE_ITEMS.map((itemId, index) => ({
      itemId,
      name: '整点秒杀',
      pricePercent: 62 + ((index * 5) % 20),
      limit: 2,
      stock: 40 + index * 7,
      texts: { subTitle: '限时限量，抢完即止' },
      ...currentSale(now),
    })),
  ].map((plan) => ({ type: PromotionType.flashSale, ...plan }));

const presales = (now: number): CampaignPlan[] => [
  {
    itemId: TEST_ITEMS.presale,
    name: '新风空调预售',
    pricePercent: 92,
    ...presale(now - DAY, 20_000, 20_000),
  },
  { itemId: TEST_ITEMS.presaleExpanding, name: '定金膨胀', ...presale(now - DAY, 10_000, 50_000) },
  {
    itemId: TEST_ITEMS.presaleTiered,
    name: '越早越省',
    pricePercent: 95,
    ...presale(now - DAY, 10_000, 60_000, 3),
  },
  {
    itemId: TEST_ITEMS.presaleWarmup,
    name: '巨幕预售',
    pricePercent: 88,
    ...presale(now + 20 * HOUR, 50_000, 100_000),
    extra: warmup(now, '付定金享翻倍抵扣').extra,
  },
];

const createRestrictedCampaigns = (now: number): CampaignPlan[] => [
  {
    itemId: TEST_ITEMS.companyPurchase,
    type: PromotionType.companyPurchase,
    name: '企业团购价',
    pricePercent: 85,
    texts: { quantityPerOrder: 2 },
  },
  {
    itemId: TEST_ITEMS.companyProject,
    type: PromotionType.companyProject,
    name: '企业工程价',
    pricePercent: 82,
    texts: { quantityPerOrder: 4 },
  },
  {
    itemId: TEST_ITEMS.staffPurchase,
    type: PromotionType.staffPurchase,
    name: '员工内购',
    pricePercent: 70,
    limit: 2,
  },
  {
    itemId: TEST_ITEMS.pledge,
    type: PromotionType.pledge,
    name: '冰箱认筹季',
    pricePercent: 100,
    limit: 1,
    texts: { subTitle: '付100抵500，认筹期内有效' },
  },
  {
    itemId: TEST_ITEMS.pledgeWarmup,
    type: PromotionType.pledge,
    name: '洗衣机认筹',
    pricePercent: 100,
    limit: 1,
    ...warmup(now, '认筹即将开始'),
  },
  {
    itemId: TEST_ITEMS.pledgeEnded,
    type: PromotionType.pledge,
    name: '电视认筹',
    startAt: now - 9 * DAY,
    endAt: now - DAY,
  },
];

export const createCampaignPlans = (now: number) =>
  [reductions, bookings, flashSales, presales, createRestrictedCampaigns].flatMap((plans) => plans(now));
