/*
 * Finds the discounts for several lines together, at the level of the shop and of the platform. An
 * offer is measured by what the lines it covers cost, and the results are put best first. A
 * matching combination or a presale shuts out the other shop discounts, and a presale the
 * platform's too. weightsOf then gives the share of each line when a chosen discount is spread.
 */
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { combinationPrice } from '../offers';
import { isCovered, type Offer } from '../promotion';
import { paidFeeOf } from './amounts';
import type { Buying } from './buying';
import { bestFirst, type Discount, discountOf } from './discount';
import type { Choice, PricedLine } from './price';

const costOf = (lines: PricedLine[]) => lines.reduce((sum, line) => sum + paidFeeOf(line), 0);

/** The offers that the goods which they cover are worth enough for. */
const reached = (buying: Buying, offers: Offer[], lines: PricedLine[]) =>
  bestFirst(
    offers.flatMap((offer) => {
      // Only covered lines count towards an offer's threshold: with 8000 of covered goods and 5000
      // of others, it is tested against 8000.
      const covered = lines.filter(({ goods }) => isCovered(offer, goods.item.id));
      return covered.length ? discountOf(buying, offer, costOf(covered)) : [];
    }),
  );

/**
 * Compares with undefined, because a presale can carry a deposit of 0 and must still be
 * recognised.
 */
export const isPresale = (lines: PricedLine[]) =>
  lines.some(({ discount }) => discount?.deposit !== undefined);

/** Goods of a combination are cheaper together with its main item, as many of each as there are of that. */
function combinationDiscount({ state }: Buying, lines: PricedLine[], id: Choice): Discount[] {
  const combination = state.combinations.find(({ promotion }) => promotion.id === id);
  if (!combination) return [];
  const main = lines.find(({ goods }) => isCovered(combination, goods.item.id));
  // One stray line or a different quantity spoils the combination: main item 2 and accessory 2
  // fit, main item 2 and accessory 1 don't.
  const isWhole = lines.every(
    ({ goods, quantity }) => combination.itemIds.includes(goods.item.id) && quantity === main?.quantity,
  );
  if (!main || !isWhole) return [];
  const cuts = lines.map(({ price, quantity }) => (price - combinationPrice(combination, price)) * quantity);
  // Adding up without a start value works because a main line was found, so there is at least one
  // cut.
  return [{ promotion: combination.promotion, cut: cuts.reduce((sum, cut) => sum + cut) }];
}

const FOR_ORDERS: number[] = [PromotionType.orderCoupon, PromotionType.makerCode];

export function shopDiscounts(buying: Buying, lines: PricedLine[], wanted: Choice): Discount[] {
  const { state } = buying;
  const together = combinationDiscount(buying, lines, wanted);
  // For a presale without a combination this returns the empty list, and no coupon or shop offer
  // is considered.
  if (together.length || isPresale(lines)) return together;
  const coupons = state.coupons.filter(({ promotion }) => FOR_ORDERS.includes(promotion.type));
  return reached(buying, [...state.shopOffers, ...coupons], lines);
}

/** A combination covers its main item alone in the catalogue; together it is for all lines. */
export function weightsOf({ state }: Buying, { promotion }: Discount) {
  const offer = [...state.shopOffers, ...state.coupons, ...state.platformOffers].find(
    (one) => one.promotion.id === promotion.id,
  );
  // Combinations aren't in the lists searched above, so no offer is found and each line weighs
  // what it costs. For a found offer, lines that it doesn't cover weigh 0 and get no part of the
  // discount.
  return (line: PricedLine) => (!offer || isCovered(offer, line.goods.item.id) ? paidFeeOf(line) : 0);
}

export function platformDiscounts(buying: Buying, lines: PricedLine[]): Discount[] {
  if (isPresale(lines)) return [];
  const { platformOffers, coupons } = buying.state;
  const pledged = coupons.filter(({ promotion }) => promotion.type === PromotionType.pledgeCoupon);
  return reached(buying, [...platformOffers, ...pledged], lines);
}
