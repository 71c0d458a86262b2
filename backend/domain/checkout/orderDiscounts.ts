import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { getPaidFee } from '../orders/amounts';
import { getCombinationPrice } from '../promotions/offers';
import { isCovered, type Offer } from '../promotions/promotion';
import { type Discount, getOfferDiscount, sortByReduction } from './discount';
import type { PricedLine, PromotionChoice } from './priceCheckout';
import type { PurchaseContext } from './purchaseContext';

const sumPaidFees = (lines: PricedLine[]) => lines.reduce((sum, line) => sum + getPaidFee(line), 0);

/** Returns the discounts of all offers whose minimum price the covered items reach, best first. */
const getReachedDiscounts = (context: PurchaseContext, offers: Offer[], lines: PricedLine[]) =>
  sortByReduction(
    offers.flatMap((offer) => {
      const covered = lines.filter(({ goods }) => isCovered(offer, goods.item.id));
      return covered.length ? getOfferDiscount(context, offer, sumPaidFees(covered)) : [];
    }),
  );

export const isPresale = (lines: PricedLine[]) =>
  lines.some(({ discount }) => discount?.deposit !== undefined);

/** The items of a bundle are cheaper if they are bought together with its main item, in the same quantity. */
function getCombinationDiscount(
  { state }: PurchaseContext,
  lines: PricedLine[],
  id: PromotionChoice,
): Discount[] {
  const combination = state.combinations.find(({ promotion }) => promotion.id === id);
  if (!combination) return [];
  const main = lines.find(({ goods }) => isCovered(combination, goods.item.id));
  const isWhole = lines.every(
    ({ goods, quantity }) => combination.itemIds.includes(goods.item.id) && quantity === main?.quantity,
  );
  if (!main || !isWhole) return [];
  const cuts = lines.map(
    ({ price, quantity }) => (price - getCombinationPrice(combination, price)) * quantity,
  );
  return [{ promotion: combination.promotion, cut: cuts.reduce((sum, cut) => sum + cut) }];
}

const ORDER_COUPON_TYPES: number[] = [PromotionType.orderCoupon, PromotionType.qCode];

export function getShopDiscounts(
  context: PurchaseContext,
  lines: PricedLine[],
  wanted: PromotionChoice,
): Discount[] {
  const { state } = context;
  const together = getCombinationDiscount(context, lines, wanted);
  if (together.length || isPresale(lines)) return together;
  const coupons = state.coupons.filter(({ promotion }) => ORDER_COUPON_TYPES.includes(promotion.type));
  return getReachedDiscounts(context, [...state.shopOffers, ...coupons], lines);
}

/**
 * Returns the weight of each line when the discount is split: its price if the promotion covers it, otherwise 0. A
 * bundle covers all lines, although `coveredIds` contains only its main item.
 */
export function getDiscountWeights({ state }: PurchaseContext, { promotion }: Discount) {
  const offer = [...state.shopOffers, ...state.coupons, ...state.platformOffers].find(
    (one) => one.promotion.id === promotion.id,
  );
  return (line: PricedLine) => (!offer || isCovered(offer, line.goods.item.id) ? getPaidFee(line) : 0);
}

export function getPlatformDiscounts(context: PurchaseContext, lines: PricedLine[]): Discount[] {
  if (isPresale(lines)) return [];
  const { platformOffers, coupons } = context.state;
  const pledged = coupons.filter(({ promotion }) => promotion.type === PromotionType.pledgeCoupon);
  return getReachedDiscounts(context, [...platformOffers, ...pledged], lines);
}
