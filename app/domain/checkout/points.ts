import type { Fen } from 'app/core/format/money';
import type { BuyerScore, ScoreInfo } from 'app/domain/checkout';

/** Value of the used points, rounded to whole fen. Use this everywhere, so that the amount shown is the amount paid. */
export const getPointsValue = (points: ScoreInfo | undefined): Fen =>
  points?.usePoint ? Math.round((points.usePoint * 100) / points.scoreWorth) : 0;

/** Sets the number of points to use, limited to what the order accepts. If points have no value, none are used. */
export function setUsedPoints(score: BuyerScore, points: number): ScoreInfo {
  const usePoint = score.scoreWorth > 0 ? Math.min(points, score.maxScore) : 0;
  return { ...score, usePoint, integral: usePoint && usePoint / score.scoreWorth };
}

interface Goods {
  sku: { skuCode?: string };
  quantity: number;
}

/** The most points that can be used for these goods of the official shop, limited to what the buyer has. */
export function calcMaxScore({ score, itemsMaxScore = [] }: BuyerScore, goods: Goods[]): number {
  if (itemsMaxScore.length === 0) return score;
  const quantities = new Map(goods.map(({ sku, quantity }) => [sku.skuCode, quantity]));
  const maxPoints = itemsMaxScore.reduce(
    (sum, { itemCode, itemMaxScore }) => sum + itemMaxScore * (quantities.get(itemCode) ?? 1),
    0,
  );
  return Math.min(maxPoints, score);
}
