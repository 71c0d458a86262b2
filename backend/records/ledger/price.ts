import { PromotionType } from 'app/records/promotion/promotionTypes';
import { HttpError } from '../../httpError';
import { type Goods, OWN_SHOP, type Sku, skuById } from '../catalogue';
import { pointsFor } from '../points';
import { paidFeeOf } from './amounts';
import type { Buying } from './buying';
import type { Discount } from './discount';
import { lineDiscounts } from './lineDiscounts';
import type { Cuts } from './order';
import { isPresale, platformDiscounts, shopDiscounts, weightsOf } from './orderDiscounts';
import { split } from './split';

/** The id of a promotion, null for none; what nobody chose yet is missing. */
export type Choice = number | null | undefined;

export interface WantedLine {
  skuId: number;
  quantity: number;
  promotionId?: Choice;
  /** SKU ids; there is one for each piece. */
  services: number[];
  combinationId?: number;
}

export interface WantedShop {
  shopId: number;
  promotionId?: Choice;
  lines: WantedLine[];
}

export interface Wanted {
  shops: WantedShop[];
  /** Of the platform, or a pledge's coupon. */
  promotionId?: Choice;
  points?: number;
}

export interface PricedLine {
  goods: Goods;
  sku: Sku;
  price: number;
  quantity: number;
  discounts: Discount[];
  discount?: Discount;
  services: Sku[];
  cuts: Cuts;
}

export interface PricedShop {
  shopId: number;
  discounts: Discount[];
  discount?: Discount;
  lines: PricedLine[];
}

export interface Priced {
  shops: PricedShop[];
  discounts: Discount[];
  discount?: Discount;
}

/** Takes what was chosen from what is on offer. */
type Pick = (discounts: Discount[], choice: Choice) => Discount | undefined;

const find = (discounts: Discount[], id: Choice) => discounts.find(({ promotion }) => promotion.id === id);

/** For a preview: what was chosen while it holds, else the best. */
export const orBest: Pick = (discounts, choice) =>
  choice === null ? undefined : (find(discounts, choice) ?? discounts[0]);

/** Everywhere else the price is that of the choice, or there is none. */
export const exactly: Pick = (discounts, choice) => {
  const found = find(discounts, choice);
  if (choice && !found) throw new HttpError(400, '所选优惠已失效，请重新选择');
  return found;
};

const NO_CUTS: Cuts = { item: 0, shop: 0, platform: 0, points: 0, change: 0 };

/** Lays one amount on several lines, by their weights. */
function spread(
  lines: PricedLine[],
  by: keyof Cuts,
  amount: number,
  weightOf: (line: PricedLine) => number,
): PricedLine[] {
  const parts = split(amount, lines.map(weightOf));
  return lines.map((line, index) => ({ ...line, cuts: { ...line.cuts, [by]: parts[index] } }));
}

const isCoupon = ({ promotion }: Discount) => promotion.type === PromotionType.itemCoupon;

/** Each coupon is there once: a line that named it has it, else the first that can use it. */
function priceLines(buying: Buying, wanted: WantedLine[], pick: Pick): PricedLine[] {
  const taken = new Set<number>();
  return wanted.map((line, index) => {
    const { skuId, quantity, promotionId, combinationId } = line;
    const { goods, sku } = skuById(buying.state.catalogue, skuId);
    const later = wanted.slice(index + 1).map((other) => other.promotionId);
    const isFree = (discount: Discount) => {
      const { id } = discount.promotion;
      return !isCoupon(discount) || (!taken.has(id) && (id === promotionId || !later.includes(id)));
    };
    const offered = combinationId ? [] : lineDiscounts(buying, sku, quantity, promotionId ?? undefined);
    const discounts = offered.filter(
      (discount) => isFree(discount) && (discount.deposit === undefined || wanted.length === 1),
    );
    const discount = pick(discounts, combinationId ? null : promotionId);
    if (discount) taken.add(discount.promotion.id);
    return {
      goods,
      sku,
      price: sku.price,
      quantity,
      discounts,
      discount,
      services: line.services.map((service) => skuById(buying.state.catalogue, service).sku),
      cuts: { ...NO_CUTS, item: discount?.cut ?? 0 },
    };
  });
}

function priceShop(
  buying: Buying,
  { shopId, promotionId, lines: wanted }: WantedShop,
  pick: Pick,
): PricedShop {
  const lines = priceLines(buying, wanted, pick);
  const choice = wanted.find(({ combinationId }) => combinationId)?.combinationId ?? promotionId;
  const discounts = shopDiscounts(buying, lines, choice);
  const discount = pick(discounts, choice);
  return {
    shopId,
    discounts,
    discount,
    lines: discount ? spread(lines, 'shop', discount.cut, weightsOf(buying, discount)) : lines,
  };
}

/** The most points that a line takes: those of its pieces, and never more than it still costs. */
const pointsOfLine = (line: PricedLine) =>
  line.goods.item.shopId === OWN_SHOP ? Math.min(pointsFor(line.sku) * line.quantity, paidFeeOf(line)) : 0;

function payWithPoints(lines: PricedLine[], points: number): PricedLine[] {
  const most = isPresale(lines) ? 0 : lines.reduce((sum, line) => sum + pointsOfLine(line), 0);
  if (points < 0 || points > most) throw new HttpError(400, `本单最多可使用${most}积分`);
  return spread(lines, 'points', points, pointsOfLine);
}

/** What a purchase costs: each line's own promotion first, then its shop's, the platform's, and points. */
export function priced(buying: Buying, wanted: Wanted, pick: Pick): Priced {
  const shops = wanted.shops.map((shop) => priceShop(buying, shop, pick));
  const all = shops.flatMap(({ lines }) => lines);
  const discounts = platformDiscounts(buying, all);
  const discount = pick(discounts, wanted.promotionId);
  const reduced = discount ? spread(all, 'platform', discount.cut, weightsOf(buying, discount)) : all;
  const paid = payWithPoints(reduced, wanted.points ?? 0);
  let next = 0;
  return {
    discounts,
    discount,
    shops: shops.map((shop) => {
      const first = next;
      next += shop.lines.length;
      return { ...shop, lines: paid.slice(first, next) };
    }),
  };
}
