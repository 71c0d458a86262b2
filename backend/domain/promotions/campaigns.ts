import type { PromotionInfo, SkuPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { BackendState } from '../../state';
import { isEmployee, type Person } from '../accounts/people';
import { type Catalog, findGoods, type Goods, type Sku } from '../catalog/catalog';
import { countOrdered } from '../orders/orderedQuantities';
import { seededNumber } from '../seededRandom';
import { type CampaignPlan, createCampaignPlans } from './campaignPlans';
import { createPromotion, type FullPromotion, isCovered, isRunning, type Offer } from './promotion';

/** A promotion that changes the price of certain items, or the way they are bought. */
export interface Campaign extends Offer {
  /** The reduced price, in percent of the regular one. */
  pricePercent: number;
  /** How many pieces one buyer can have. */
  limitPerBuyer: number;
  /** The remaining pieces, if the campaign has a stock of its own. */
  stock?: number;
  /** When each user booked the item or asked for a reminder. */
  bookings: Map<number, number>;
  presale?: Pick<PromotionInfo, 'timeInfo' | 'depositInfo'>;
}

const SKU_LIST_BY_TYPE: Record<number, string> = {
  [PromotionType.booking]: 'skusWithBooking',
  [PromotionType.flashSale]: 'skusWithSeckill',
};

function createCampaign(catalog: Catalog, now: number, plan: CampaignPlan, id: number): Campaign {
  const {
    itemId,
    type,
    name,
    pricePercent = 90,
    limit = 5,
    stock,
    presale,
    texts,
    couponPromotionIds,
    ...period
  } = plan;
  const skus = findGoods(catalog, itemId).skus.map((sku) => ({
    skuId: sku.id,
    reduceFee: sku.price - getCampaignPrice({ pricePercent }, sku),
    ...texts,
  }));
  const behaviorParams = {
    couponPromotionIds,
    [SKU_LIST_BY_TYPE[type] ?? 'skusWithDiscount']: JSON.stringify(skus),
    ...(presale && {
      skuWithPresaleTimeInfo: JSON.stringify(presale.timeInfo),
      skusWithDepositInfo: JSON.stringify(presale.depositInfo),
    }),
  };
  return {
    promotion: createPromotion(now, { id, name, type }, { behaviorParams, ...period }),
    coveredIds: [itemId],
    pricePercent,
    limitPerBuyer: limit,
    stock,
    presale,
    bookings: new Map(),
  };
}

export const createCampaigns = (catalog: Catalog, now: number) =>
  createCampaignPlans(now).map((plan, index) => createCampaign(catalog, now, plan, 5001 + index));

/** Staff prices are only for employees. Everyone can use the other campaigns. */
const isAvailableTo = ({ promotion }: Campaign, person?: Person) =>
  promotion.type !== PromotionType.staffPurchase || (!!person && isEmployee(person));

export const findCampaigns = (campaigns: Campaign[], itemId: number, person?: Person) =>
  campaigns.filter((campaign) => isCovered(campaign, itemId) && isAvailableTo(campaign, person));

/** The reduced price in fen, rounded to whole yuan. */
export const getCampaignPrice = ({ pricePercent }: Pick<Campaign, 'pricePercent'>, { price }: Sku) =>
  Math.round((price * pricePercent) / 10_000) * 100;

/** How many more pieces the person can buy. */
export function getRemainingLimit(
  state: BackendState,
  { promotion, limitPerBuyer }: Campaign,
  person?: Person,
) {
  if (!person) return limitPerBuyer;
  const bought = countOrdered(
    state,
    (line, order) => line.promotionId === promotion.id && order.buyerId === person.id,
  );
  return Math.max(0, limitPerBuyer - bought);
}

/** The remaining pieces, or undefined if the campaign has no stock of its own. */
export const getCampaignStock = (state: BackendState, { promotion, stock }: Campaign) =>
  stock === undefined
    ? undefined
    : Math.max(0, stock - countOrdered(state, ({ promotionId }) => promotionId === promotion.id));

function getBookingStatus({ extra }: FullPromotion, now: number): number | undefined {
  if (!extra.bookingEndAt || !extra.orderStartAt) return undefined;
  if (now < extra.bookingEndAt) return 1;
  return now < extra.orderStartAt ? 2 : 3;
}

/** The promotion as the item screen shows it, with the price and the remaining pieces of each variant. */
export function toSkuPromotion(
  state: BackendState,
  campaign: Campaign,
  { skus }: Goods,
  person?: Person,
): SkuPromotion {
  const { promotion, pricePercent, bookings, presale } = campaign;
  const now = state.now();
  const stock = getCampaignStock(state, campaign);
  const canBuyQuantity = getRemainingLimit(state, campaign, person);
  return {
    promotion,
    skuWithPromotions: skus.map((sku) => ({
      sku,
      promotionPrice: getCampaignPrice(campaign, sku),
      buyCount: isRunning(campaign, now) ? seededNumber(`bought ${promotion.id}`, 20, 900) : 0,
      noticCount: seededNumber(`followed ${promotion.id}`, 100, 5000),
      promotionInfo: {
        canBuyQuantity,
        remainStockQuantity: stock ?? sku.stockQuantity,
        bookingQuantity: seededNumber(`booked ${promotion.id}`, 300, 9000) + bookings.size,
        bookingStatus: getBookingStatus(promotion, now),
        hasBooked: !!person && bookings.has(person.id),
        discount: pricePercent < 100 ? pricePercent : undefined,
        reduceFee: sku.price - getCampaignPrice(campaign, sku),
        ...presale,
      },
    })),
  };
}
