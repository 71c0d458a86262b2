import type { PromotionInfo, SkuPromotion } from 'app/records/promotion';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { MallState } from '../state';
import { type CampaignPlan, campaignPlans } from './campaignPlans';
import { type Catalogue, type Goods, goodsById, type Sku } from './catalogue';
import { piecesTaken } from './ledger/taken';
import { isEmployee, type Person } from './people';
import { type FullPromotion, isCovered, isRunning, type Offer, promotionOf } from './promotion';
import { seeded } from './seeded';

/** A promotion that gives SKUs another price or another way of buying. */
export interface Campaign extends Offer {
  /** Hundredths of the normal price. */
  percent: number;
  /** Pieces one buyer may have, and who had how many. */
  limit: number;
  buyers: Map<number, number>;
  /** Pieces left, where the campaign has a stock of its own. */
  stock?: number;
  /** Who booked it or wants to be reminded, and when. */
  booked: Map<number, number>;
  presale?: Pick<PromotionInfo, 'timeInfo' | 'depositInfo'>;
}

const LISTS: Record<number, string> = {
  [PromotionType.booking]: 'skusWithBooking',
  [PromotionType.flashSale]: 'skusWithSeckill',
};

function campaignOf(catalogue: Catalogue, now: number, plan: CampaignPlan, id: number): Campaign {
  const {
    itemId,
    type,
    name,
    percent = 90,
    limit = 5,
    stock,
    presale,
    texts,
    couponPromotionIds,
    ...period
  } = plan;
  const skus = goodsById(catalogue, itemId).skus.map((sku) => ({
    skuId: sku.id,
    reduceFee: sku.price - campaignPrice({ percent }, sku),
    ...texts,
  }));
  const behaviorParams = {
    couponPromotionIds,
    [LISTS[type] ?? 'skusWithDiscount']: JSON.stringify(skus),
    ...(presale && {
      skuWithPresaleTimeInfo: JSON.stringify(presale.timeInfo),
      skusWithDepositInfo: JSON.stringify(presale.depositInfo),
    }),
  };
  return {
    promotion: promotionOf(now, { id, name, type }, { behaviorParams, ...period }),
    covers: [itemId],
    percent,
    limit,
    stock,
    presale,
    buyers: new Map(),
    booked: new Map(),
  };
}

export const createCampaigns = (catalogue: Catalogue, now: number) =>
  campaignPlans(now).map((plan, index) => campaignOf(catalogue, now, plan, 5001 + index));

/** The other prices are for everybody, this one for the maker's own people. */
const isFor = ({ promotion }: Campaign, person?: Person) =>
  promotion.type !== PromotionType.staffPurchase || (!!person && isEmployee(person));

export const campaignsOf = (campaigns: Campaign[], itemId: number, person?: Person) =>
  campaigns.filter((campaign) => isCovered(campaign, itemId) && isFor(campaign, person));

/** Whole fen, rounded to the yuan as the shop prints its prices. */
export const campaignPrice = ({ percent }: Pick<Campaign, 'percent'>, { price }: Sku) =>
  Math.round((price * percent) / 10_000) * 100;

/** Pieces that somebody may still have. */
export function canBuy(state: MallState, { promotion, limit, buyers }: Campaign, person?: Person) {
  if (!person) return limit;
  const bought = piecesTaken(
    state,
    (line, order) => line.promotionId === promotion.id && order.buyerId === person.id,
  );
  return Math.max(0, limit - (buyers.get(person.id) ?? 0) - bought);
}

/** Pieces left of the campaign's own stock, where it has one. */
export const campaignStock = (state: MallState, { promotion, stock }: Campaign) =>
  stock === undefined
    ? undefined
    : Math.max(0, stock - piecesTaken(state, ({ promotionId }) => promotionId === promotion.id));

function bookingStatus({ extra }: FullPromotion, now: number): number | undefined {
  if (!extra.bookingEndAt || !extra.orderStartAt) return undefined;
  if (now < extra.bookingEndAt) return 1;
  return now < extra.orderStartAt ? 2 : 3;
}

/** The `SkuPromotion` of the item page: the promotion with price and counters of each SKU. */
export function skuPromotion(
  state: MallState,
  campaign: Campaign,
  { skus }: Goods,
  person?: Person,
): SkuPromotion {
  const { promotion, percent, booked, presale } = campaign;
  const now = state.now();
  const stock = campaignStock(state, campaign);
  const canBuyQuantity = canBuy(state, campaign, person);
  return {
    promotion,
    skuWithPromotions: skus.map((sku) => ({
      sku,
      promotionPrice: campaignPrice(campaign, sku),
      buyCount: isRunning(campaign, now) ? seeded(`bought ${promotion.id}`, 20, 900) : 0,
      noticCount: seeded(`followed ${promotion.id}`, 100, 5000),
      promotionInfo: {
        canBuyQuantity,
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
