import type { IconfontType } from 'app/components/kit/Iconfont';
import { formatDate } from 'app/core/format/date';
import { type Fen, formatDiscount, formatPrice } from 'app/core/format/money';
import { isTrue } from 'app/core/parse';
import type { ClaimableCoupon } from 'app/domain/coupon';
import { getCouponsValue } from 'app/domain/coupon/getCouponsValue';
import type { Sku } from 'app/domain/item';
import type { CurrentPromotion, Promotion, PromotionInfo } from 'app/domain/promotion';
import { activityType, PromotionType } from 'app/domain/promotion/promotionTypes';
import { findSkuEntry, getBookingPriceHint, type SkuActivityEntry } from 'app/domain/promotion/skuEntries';
import { getPresaleInfo, type Presale } from './presale';

export interface ActivityStep {
  text: string;
  times?: number[];
}

/** Data for the banner that shows the promotion of a variant. */
export interface ActivityInfo {
  type: number;
  isStart: boolean;
  label: string;
  icon: IconfontType;
  /** Shown next to `label`, such as how many users have bought the item, or how many pieces are left. */
  text: string;
  promotionPrice: Fen;
  originPrice: Fen;
  /** A teaser such as "4??", shown instead of the promotion's price. */
  warmPrice?: string;
  /** The list price. Undefined if it isn't higher than the selling price. */
  originPlatformPrice?: Fen;
  /** Text about the coupons that come with a booking. */
  couponText?: string;
  /** HTML that replaces the item's own subtitle. */
  subTitle?: string;
  statusText: string;
  /** The countdown runs from `startTime` to `endTime`. */
  startTime?: number;
  endTime?: number;
  /** The current step, starting at 1. A value of 1.5 is between the first and the second step. */
  stage: number;
  steps: ActivityStep[];
  presale?: Presale;
}

const activityLabels: Record<number, { label: string; icon: IconfontType }> = {
  [PromotionType.reduction]: { label: '下单立减', icon: 'xiadanlijian2' },
  [PromotionType.flashSale]: { label: '秒杀', icon: 'ic-flashsale' },
  [PromotionType.booking]: { label: '预约', icon: 'ic-booking' },
  [PromotionType.presale]: { label: '预售', icon: 'ic-presell' },
  [PromotionType.staffPurchase]: { label: '工会福利', icon: 'gonghuifuli' },
  [PromotionType.companyPurchase]: { label: '企业团购', icon: 'gonghuifuli' },
  [PromotionType.pledge]: { label: '认筹', icon: 'ic-flashsale' },
};

/** Plain discounts have a banner before they start, and afterwards only if the shop enables it. */
const hasBanner = ({ promotion, isStart }: CurrentPromotion) =>
  activityType.includes(promotion.type) ||
  (promotion.type === PromotionType.reduction && (!isStart || isTrue(promotion.extra?.buyTitleEnable)));

const findActivityEntry = ({ behaviorParams = {} }: Promotion, skuId: number) =>
  findSkuEntry(behaviorParams.skusWithSeckill || behaviorParams.skusWithDiscount, skuId);

interface PromotionContext {
  promotion: Promotion;
  info: PromotionInfo;
  sku: Sku;
  buyCountText: string;
  now: number;
}

type ActivityOverrides = Partial<ActivityInfo>;

/**
 * Items with a lower ID show more bookings than they have. The reason isn't known any more. Keep it, so that the
 * numbers on open items don't drop.
 */
const BOOKING_COUNT_BASE = 260;

function getBookingInfo(
  { promotion, info, sku, buyCountText, now }: PromotionContext,
  coupons: ClaimableCoupon[],
): ActivityOverrides {
  const { bookingStartAt, bookingEndAt = 0, orderStartAt = 0, orderEndAt } = promotion.extra ?? {};
  const entry: Partial<SkuActivityEntry> =
    findSkuEntry(promotion.behaviorParams?.skusWithBooking, sku.id) ?? {};
  const booked = (info.bookingQuantity ?? 0) + Math.max(0, BOOKING_COUNT_BASE - sku.itemId);
  const couponsValue = getCouponsValue(coupons.map(({ promotion: coupon }) => coupon));
  const window = [orderStartAt, orderEndAt].map((time) => formatDate(time, 'MM.DD HH:mm')).join('-');
  const shared: ActivityOverrides = {
    warmPrice: getBookingPriceHint(promotion, sku.id, info.bookingStatus),
    couponText: coupons.length > 0 ? `预约送${formatPrice(couponsValue)}券 送完为止` : undefined,
    text: `${booked}人已关注`,
    steps: [{ text: '预约中' }, { text: `抢购时间 ${window}` }],
  };
  if (now > orderStartAt) {
    return {
      ...shared,
      couponText: undefined,
      text: buyCountText,
      stage: 2,
      subTitle: entry.warmSubTitle || entry.subTitle,
      startTime: orderStartAt,
      endTime: orderEndAt,
      steps: [{ text: '预约' }, { text: `抢购时间 ${window}` }],
    };
  }
  return now > bookingEndAt
    ? { ...shared, stage: 1.5, statusText: '距开始', startTime: bookingEndAt, endTime: orderStartAt }
    : { ...shared, subTitle: entry.subTitle, startTime: bookingStartAt, endTime: bookingEndAt };
}

function getStartedInfo(
  context: PromotionContext,
  selectedSku: Sku,
  coupons: ClaimableCoupon[],
): ActivityOverrides {
  const { promotion, info, buyCountText } = context;
  const subTitle = findActivityEntry(promotion, context.sku.id)?.subTitle;
  switch (promotion.type) {
    case PromotionType.booking:
      return getBookingInfo(context, coupons);
    case PromotionType.flashSale:
      return {
        subTitle,
        stage: 2,
        text: Number(info.remainStockQuantity) > 0 ? `剩余${info.remainStockQuantity}件` : buyCountText,
      };
    case PromotionType.staffPurchase:
    case PromotionType.companyPurchase:
      return { subTitle, text: promotion.name || (info.discount ? formatDiscount(info.discount) : '') };
    case PromotionType.pledge:
      return { subTitle, stage: 2, text: '' };
    case PromotionType.presale:
      return {
        subTitle,
        text: selectedSku.stockQuantity > 0 ? buyCountText.replace('抢购', '支付定金') : buyCountText,
      };
    default:
      return { subTitle, text: buyCountText };
  }
}

function getWarmupInfo({ promotion, sku }: PromotionContext): ActivityOverrides {
  const entry = findActivityEntry(promotion, sku.id);
  const { warmupStartAt, warmupTitle } = promotion.extra ?? {};
  return {
    warmPrice: entry?.warmPrice,
    subTitle: (promotion.type === PromotionType.pledge && warmupTitle) || entry?.warmSubTitle,
    statusText: '距开始',
    startTime: warmupStartAt,
    endTime: promotion.startAt,
  };
}

interface ActivityInput {
  selectedSku: Sku | null;
  currentPromotion: CurrentPromotion | null;
  orderCoupon: ClaimableCoupon[];
  /** How far the device's clock is ahead of the server's, in ms. */
  diffTime: number;
}

/** Returns the data for the banner, or undefined if the variant has no promotion that needs one. */
export function getCurrentAcitvityInfo(input: ActivityInput): ActivityInfo | undefined {
  const { selectedSku, currentPromotion, orderCoupon, diffTime } = input;
  const skuInfo = currentPromotion?.currentSkuInfo;
  if (!selectedSku || !currentPromotion || !skuInfo || !hasBanner(currentPromotion)) return undefined;
  const { promotion, isStart } = currentPromotion;
  const { sku, promotionPrice, promotionInfo: info = {}, buyCount = 0, noticCount = 0 } = skuInfo;
  const context: PromotionContext = {
    promotion,
    info,
    sku,
    buyCountText: `${buyCount}人已抢购`,
    now: Date.now() - diffTime,
  };
  const originPlatformPrice = sku.extraPrice?.originPrice ?? 0;
  return {
    type: promotion.type,
    isStart,
    ...(activityLabels[promotion.type] ?? { label: '', icon: 'ic-flashsale' }),
    text: `${noticCount}人已关注`,
    promotionPrice,
    originPrice: sku.price,
    originPlatformPrice: originPlatformPrice > sku.price ? originPlatformPrice : undefined,
    statusText: '距结束',
    startTime: promotion.startAt,
    endTime: promotion.endAt,
    stage: 1,
    steps: [],
    ...(isStart ? getStartedInfo(context, selectedSku, orderCoupon) : getWarmupInfo(context)),
    ...(promotion.type === PromotionType.presale && getPresaleInfo(info, context.now)),
  };
}
