/*
 * Builds the mall's campaigns around a given moment and answers what the item page asks about
 * them. Start and end times are offsets from that moment, so the list shows running, coming and
 * ended campaigns whenever it is made. `campaignsOf` picks those that cover an item and suit the
 * person, and `skuPromotion` then joins price, allowance, stock and booking phase for each SKU.
 * The `buyers` and `booked` collections of a campaign are read anew on each call, so additions to
 * them show in the next answer.
 */
import type { PromotionInfo, SkuPromotion } from 'app/services/catalogRecords';
import { CASES } from './cases';
import type { Catalogue, Goods, Sku } from './catalogue';
import { isEmployee, type Person } from './people';
import { type FullPromotion, isCovered, isRunning, KIND, type Offer, promotionOf } from './promotion';
import { DAY, HOUR, seeded } from './seeded';

/** A promotion that gives SKUs another price or another way of buying. */
export interface Campaign extends Offer {
  /** Hundredths of the normal price. */
  percent: number;
  /** Pieces one buyer may have, and who had how many. */
  limit: number;
  /**
   * Keyed by person id, with the pieces bought as the value; `canBuy` subtracts that from `limit`.
   */
  buyers: Map<number, number>;
  /** Pieces left, where the campaign has a stock of its own. */
  stock?: number;
  /**
   * Ids of the people who booked; a set, so booking twice counts once.
   */
  booked: Set<number>;
  presale?: Pick<PromotionInfo, 'timeInfo' | 'depositInfo'>;
}

/**
 * What a campaign may set for itself. The promotion and the covered item are left out because the
 * builder makes them from its own arguments, while the period and `extra` are passed on to the
 * promotion.
 */
type Details = Partial<Omit<Campaign, 'promotion' | 'covers'>> &
  Partial<Pick<FullPromotion, 'startAt' | 'endAt' | 'extra'>>;

/** Texts by SKU, such as the price that a booking hints at. */
type SkuTexts = Record<string, string | number>;

/**
 * The behaviour parameter that holds the SKU list, for the types that have one of their own; other
 * types fall back to 'skusWithDiscount'.
 */
const LISTS: Record<number, string> = {
  [KIND.booking]: 'skusWithBooking',
  [KIND.flashSale]: 'skusWithSeckill',
};

export function createCampaigns(catalogue: Catalogue, now: number): Campaign[] {
  // Raised before use, so the first campaign becomes 5001 and the others follow in list order. The
  // counters in `skuPromotion` are keyed by this id, so a campaign inserted in the middle changes
  // the ids and the counters of those after it. New ones are best added at the end.
  let id = 5000;

  // Unless told otherwise a campaign sells at 90 percent with five pieces a buyer. Whatever is not
  // destructured by name ends up in `period` and goes to the promotion, so a new setting of the
  // campaign itself has to be named here as well.
  const campaign = (
    itemId: number,
    type: number,
    name: string,
    { percent = 90, limit = 5, buyers, booked, stock, presale, ...period }: Details = {},
    texts: SkuTexts = {},
    behaviour: FullPromotion['behaviorParams'] = {},
  ): Campaign => {
    // An item that the catalogue lacks gives a campaign with an empty SKU list, not an error.
    const skus = catalogue.get(itemId)?.skus ?? [];
    // The SKU list comes after the spread, so it wins over an entry of the same name in
    // `behaviour`. It is stored as JSON text, with the same texts repeated for each SKU.
    const behaviorParams = {
      ...behaviour,
      [LISTS[type] ?? 'skusWithDiscount']: JSON.stringify(skus.map(({ id: skuId }) => ({ skuId, ...texts }))),
    };
    id += 1;
    return {
      promotion: promotionOf(now, { id, name, type }, { behaviorParams, ...period }),
      covers: [itemId],
      percent,
      limit,
      stock,
      presale,
      buyers: buyers ?? new Map(),
      booked: booked ?? new Set(),
    };
  };

  // A promotion still to come whose announcement is already showing: the warmup began a day ago,
  // the start is 20 hours ahead unless given, and the sale lasts two days. It returns a whole
  // `extra`, as `booking` and `regions` do, so spreading two of these into one campaign keeps only
  // the later `extra`.
  const warmup = (title: string, startsIn = 20 * HOUR) => ({
    startAt: now + startsIn,
    endAt: now + startsIn + 2 * DAY,
    extra: { warmupEnable: '1', warmupStartAt: now - DAY, warmupTitle: title },
  });

  // The promotion itself has been running for three days in each case; only the two arguments
  // decide the phase that `bookingStatus` reports. Orders stay open for two days, and the
  // promotion ends with them.
  const booking = (bookingEndAt: number, orderStartAt: number) => ({
    startAt: now - 3 * DAY,
    endAt: orderStartAt + 2 * DAY,
    extra: { bookingStartAt: now - 3 * DAY, bookingEndAt, orderStartAt, orderEndAt: orderStartAt + 2 * DAY },
  });

  // The ids are written as JSON text, so a reader has to parse them before comparing.
  const regions = (list: 'whiteRegionIds' | 'blackRegionIds', ...ids: number[]) => ({
    extra: { [list]: JSON.stringify(ids) },
  });

  // The deposit may be paid from a day ago until three days ahead, and the final payment opens an
  // hour after that. `expandedDepositFee` is what the deposit counts for in the first tier; each
  // later tier loses one `depositFee`.
  const presale = (depositFee: number, expandedDepositFee: number, tiers = 1) => {
    const end = now + 3 * DAY;
    // The four-day window is split evenly: three tiers last 32 hours each. With a deposit of
    // 10,000 and an expanded one of 60,000 they count for 60,000, 50,000 and 40,000, and the
    // present moment, 24 hours in, falls in the first. Each tier stops one millisecond before the
    // next starts, so no moment belongs to two.
    const tier = (end - (now - DAY)) / tiers;
    return {
      endAt: end,
      presale: {
        timeInfo: {
          depositStartAt: now - DAY,
          depositEndAt: end,
          finalPaymentStartAt: end + HOUR,
          finalPaymentEndAt: end + 3 * DAY,
          predictDeliverTime: end + 5 * DAY,
        },
        depositInfo: Array.from({ length: tiers }, (_, index) => ({
          startAt: now - DAY + index * tier,
          endAt: now - DAY + (index + 1) * tier - 1,
          depositFee,
          expandedDepositFee: expandedDepositFee - index * depositFee,
          tieredPricingByTime: tiers > 1,
        })),
      },
    };
  };

  // Shared by the four booking campaigns, so that they differ in their phase and not in their
  // texts.
  const hint = {
    warmPrice: '3???',
    subTitle: '预约享专属价，再送好礼',
    warmSubTitle: '抢购已开始，先到先得',
  };

  // Order matters twice here: it sets the ids, and within one campaign a later spread replaces
  // earlier keys. The warmup presale therefore takes its `endAt` from `warmup`, while its deposit
  // times still come from `presale`.
  return [
    campaign(
      CASES.reduction,
      KIND.reduction,
      '下单立减 95折',
      { percent: 95 },
      { subTitle: '下单自动立减，无需领券' },
    ),
    campaign(CASES.reductionWithButton, KIND.reduction, '限时直降', { extra: { buyTitleEnable: 1 } }),
    campaign(CASES.reductionWarmup, KIND.reduction, '周末立减', warmup('周五晚八点开抢'), {
      warmPrice: '6?9',
    }),

    campaign(CASES.bookingOpen, KIND.booking, '新品预约', booking(now + 2 * DAY, now + 3 * DAY), hint),
    campaign(CASES.bookingWithCoupons, KIND.booking, '预约送券', booking(now + DAY, now + 2 * DAY), hint, {
      couponPromotionIds: '[7004,7005]',
    }),
    campaign(CASES.bookingClosed, KIND.booking, '预约即将开抢', booking(now - HOUR, now + 5 * HOUR), hint),
    campaign(CASES.bookingSale, KIND.booking, '预约抢购中', booking(now - DAY, now - HOUR), hint),

    campaign(
      CASES.flashSale,
      KIND.flashSale,
      '整点秒杀',
      { percent: 66, limit: 2, stock: 86, endAt: now + 2 * HOUR },
      { subTitle: '两小时限时价' },
    ),
    campaign(
      CASES.flashSaleWarmup,
      KIND.flashSale,
      '明日秒杀',
      { percent: 70, limit: 1, stock: 50, ...warmup('明天开抢，先设提醒') },
      { warmPrice: '1?99', warmSubTitle: '全年最低价，仅此一天' },
    ),
    campaign(CASES.flashSaleSoldOut, KIND.flashSale, '已抢光的秒杀', {
      percent: 60,
      stock: 0,
      endAt: now + 5 * HOUR,
    }),
    campaign(CASES.flashSaleLimitReached, KIND.flashSale, '每人限购一件', {
      percent: 75,
      limit: 0,
      stock: 30,
    }),
    campaign(CASES.flashSaleElsewhere, KIND.flashSale, '北京专享秒杀', {
      percent: 80,
      stock: 40,
      ...regions('whiteRegionIds', 110101, 110102, 110105),
    }),
    campaign(CASES.flashSaleNotHere, KIND.flashSale, '青岛除外秒杀', {
      percent: 80,
      stock: 40,
      ...regions('blackRegionIds', 370202, 370203),
    }),

    campaign(CASES.presale, KIND.presale, '新风空调预售', { percent: 92, ...presale(20_000, 20_000) }),
    campaign(CASES.presaleExpanding, KIND.presale, '定金膨胀', { percent: 90, ...presale(10_000, 50_000) }),
    campaign(CASES.presaleTiered, KIND.presale, '越早越省', { percent: 95, ...presale(10_000, 60_000, 3) }),
    campaign(CASES.presaleWarmup, KIND.presale, '巨幕预售', {
      percent: 88,
      ...presale(50_000, 100_000),
      ...warmup('周六零点付定金'),
    }),

    campaign(
      CASES.companyPurchase,
      KIND.companyPurchase,
      '企业团购价',
      { percent: 85 },
      { quantityPerOrder: 2 },
    ),
    campaign(
      CASES.companyProject,
      KIND.companyProject,
      '企业工程价',
      { percent: 82 },
      { quantityPerOrder: 4 },
    ),
    campaign(CASES.staffPurchase, KIND.staffPurchase, '员工内购', { percent: 70, limit: 2 }),

    campaign(
      CASES.pledge,
      KIND.pledge,
      '冰箱认筹季',
      { percent: 100, limit: 1 },
      { subTitle: '付100抵500，认筹期内有效' },
    ),
    campaign(CASES.pledgeWarmup, KIND.pledge, '洗衣机认筹', {
      percent: 100,
      limit: 1,
      ...warmup('认筹即将开始'),
    }),
    campaign(CASES.pledgeEnded, KIND.pledge, '电视认筹', { startAt: now - 9 * DAY, endAt: now - DAY }),
  ];
}

/** The other prices are for everybody, this one for the maker's own people. */
export const isFor = ({ promotion }: Campaign, person?: Person) =>
  promotion.type !== KIND.staffPurchase || (!!person && isEmployee(person));

/**
 * Keeps the order of the list. Without a person the staff campaigns drop out, as nobody is known
 * to be an employee.
 */
export const campaignsOf = (campaigns: Campaign[], itemId: number, person?: Person) =>
  campaigns.filter((campaign) => isCovered(campaign, itemId) && isFor(campaign, person));

/** Whole fen, rounded to the yuan as the shop prints its prices. */
export const campaignPrice = ({ percent }: Campaign, { price }: Sku) =>
  Math.round((price * percent) / 10_000) * 100;

/**
 * Somebody not signed in is looked up as id 0 and normally sees the full limit. The floor of zero
 * covers buyers who already have more than the limit allows.
 */
export const canBuy = ({ limit, buyers }: Campaign, person?: Person) =>
  Math.max(0, limit - (buyers.get(person?.id ?? 0) ?? 0));

/**
 * 1 while bookings are taken, 2 between their end and the start of orders, 3 from then on. With
 * bookings closed an hour ago and orders five hours ahead the answer is 2. A promotion without
 * both times has no booking phase.
 */
function bookingStatus({ extra }: FullPromotion, now: number): number | undefined {
  if (!extra.bookingEndAt || !extra.orderStartAt) return undefined;
  if (now < extra.bookingEndAt) return 1;
  return now < extra.orderStartAt ? 2 : 3;
}

/** The `SkuPromotion` of the item page: the promotion with price and counters of each SKU. */
export function skuPromotion(
  campaign: Campaign,
  { skus }: Goods,
  person: Person | undefined,
  now: number,
): SkuPromotion {
  // `??` keeps a campaign stock of 0 as sold out and turns to the SKU's own stock only where none
  // is set. The seeded counters depend on the promotion id alone, so they are equal for all SKUs
  // of a campaign. At 66 percent a price of 299,900 becomes 197,900, and `reduceFee` is the
  // remaining 102,000.
  const { promotion, percent, stock, booked, presale } = campaign;
  return {
    promotion,
    skuWithPromotions: skus.map((sku) => ({
      sku,
      promotionPrice: campaignPrice(campaign, sku),
      buyCount: isRunning(campaign, now) ? seeded(`bought ${promotion.id}`, 20, 900) : 0,
      noticCount: seeded(`followed ${promotion.id}`, 100, 5000),
      promotionInfo: {
        canBuyQuantity: canBuy(campaign, person),
        remainStockQuantity: stock ?? sku.stockQuantity,
        bookingQuantity: seeded(`booked ${promotion.id}`, 300, 9000) + booked.size,
        bookingStatus: bookingStatus(promotion, now),
        hasBooked: !!person && booked.has(person.id),
        discount: percent < 100 ? percent : undefined,
        reduceFee: sku.price - campaignPrice(campaign, sku),
        ...presale,
      },
    })),
  };
}
