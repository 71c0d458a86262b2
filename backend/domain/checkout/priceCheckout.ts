import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { HttpError } from '../../httpError';
import { findSku, type Goods, OFFICIAL_SHOP_ID, type Sku } from '../catalog/catalog';
import { getPaidFee } from '../orders/amounts';
import type { PriceCuts } from '../orders/order';
import { getMaxPointsPerPiece } from '../promotions/points';
import type { Discount } from './discount';
import { getLineDiscounts } from './lineDiscounts';
import { getDiscountWeights, getPlatformDiscounts, getShopDiscounts, isPresale } from './orderDiscounts';
import type { PurchaseContext } from './purchaseContext';
import { splitAmount } from './splitAmount';

/** The ID of the selected promotion, null if the buyer wants none, or undefined if the buyer hasn't decided yet. */
export type PromotionChoice = number | null | undefined;

export interface CheckoutLine {
  skuId: number;
  quantity: number;
  promotionId?: PromotionChoice;
  /** Variant IDs of the value-added services. Each service is bought once per piece. */
  services: number[];
  combinationId?: number;
}

export interface CheckoutShop {
  shopId: number;
  promotionId?: PromotionChoice;
  lines: CheckoutLine[];
}

export interface CheckoutRequest {
  shops: CheckoutShop[];
  /** A platform-wide promotion, or a coupon that was bought with a pledge. */
  promotionId?: PromotionChoice;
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
  cuts: PriceCuts;
}

export interface PricedShop {
  shopId: number;
  discounts: Discount[];
  discount?: Discount;
  lines: PricedLine[];
}

export interface PricedCheckout {
  shops: PricedShop[];
  discounts: Discount[];
  discount?: Discount;
}

/** Selects the discount that is applied, from those that are available. */
type ChooseDiscount = (discounts: Discount[], choice: PromotionChoice) => Discount | undefined;

const findDiscount = (discounts: Discount[], id: PromotionChoice) =>
  discounts.find(({ promotion }) => promotion.id === id);

/** For previews: applies the selected discount if it is still available, otherwise the best one. */
export const chooseSelectedOrBest: ChooseDiscount = (discounts, choice) =>
  choice === null ? undefined : (findDiscount(discounts, choice) ?? discounts[0]);

/** For everything except previews: applies only the selected discount, and throws if it is no longer available. */
export const chooseSelectedOnly: ChooseDiscount = (discounts, choice) => {
  const found = findDiscount(discounts, choice);
  if (choice && !found) throw new HttpError(400, '所选优惠已失效，请重新选择');
  return found;
};

const NO_CUTS: PriceCuts = { item: 0, shop: 0, platform: 0, points: 0, change: 0 };

/** Splits a reduction between the lines, in proportion to their weights. */
function spreadReduction(
  lines: PricedLine[],
  by: keyof PriceCuts,
  amount: number,
  weightOf: (line: PricedLine) => number,
): PricedLine[] {
  const parts = splitAmount(amount, lines.map(weightOf));
  return lines.map((line, index) => ({ ...line, cuts: { ...line.cuts, [by]: parts[index] } }));
}

const isCoupon = ({ promotion }: Discount) => promotion.type === PromotionType.itemCoupon;

/** Applies each coupon to one line only: the line for which it was selected, or else the first line that can use it. */
function priceLines(context: PurchaseContext, wanted: CheckoutLine[], pick: ChooseDiscount): PricedLine[] {
  const taken = new Set<number>();
  return wanted.map((line, index) => {
    const { skuId, quantity, promotionId, combinationId } = line;
    const { goods, sku } = findSku(context.state.catalog, skuId);
    const later = wanted.slice(index + 1).map((other) => other.promotionId);
    const isFree = (discount: Discount) => {
      const { id } = discount.promotion;
      return !isCoupon(discount) || (!taken.has(id) && (id === promotionId || !later.includes(id)));
    };
    const offered = combinationId ? [] : getLineDiscounts(context, sku, quantity, promotionId ?? undefined);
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
      services: line.services.map((service) => findSku(context.state.catalog, service).sku),
      cuts: { ...NO_CUTS, item: discount?.cut ?? 0 },
    };
  });
}

function priceShop(
  context: PurchaseContext,
  { shopId, promotionId, lines: wanted }: CheckoutShop,
  pick: ChooseDiscount,
): PricedShop {
  const lines = priceLines(context, wanted, pick);
  const choice = wanted.find(({ combinationId }) => combinationId)?.combinationId ?? promotionId;
  const discounts = getShopDiscounts(context, lines, choice);
  const discount = pick(discounts, choice);
  return {
    shopId,
    discounts,
    discount,
    lines: discount
      ? spreadReduction(lines, 'shop', discount.cut, getDiscountWeights(context, discount))
      : lines,
  };
}

/** How many points can pay for a line. They can't exceed its price after discounts. */
const getMaxPointsForLine = (line: PricedLine) =>
  line.goods.item.shopId === OFFICIAL_SHOP_ID
    ? Math.min(getMaxPointsPerPiece(line.sku) * line.quantity, getPaidFee(line))
    : 0;

function payWithPoints(lines: PricedLine[], points: number): PricedLine[] {
  const max = isPresale(lines) ? 0 : lines.reduce((sum, line) => sum + getMaxPointsForLine(line), 0);
  if (points < 0 || points > max) throw new HttpError(400, `本单最多可使用${max}积分`);
  return spreadReduction(lines, 'points', points, getMaxPointsForLine);
}

/**
 * Calculates the price of a purchase. Applies the promotions of the lines first, then those of the shops and the
 * platform, and points last.
 */
export function priceCheckout(
  context: PurchaseContext,
  wanted: CheckoutRequest,
  pick: ChooseDiscount,
): PricedCheckout {
  const shops = wanted.shops.map((shop) => priceShop(context, shop, pick));
  const all = shops.flatMap(({ lines }) => lines);
  const discounts = getPlatformDiscounts(context, all);
  const discount = pick(discounts, wanted.promotionId);
  const reduced = discount
    ? spreadReduction(all, 'platform', discount.cut, getDiscountWeights(context, discount))
    : all;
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
