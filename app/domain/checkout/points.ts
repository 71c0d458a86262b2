import type { Fen } from 'app/core/format/money';
import type { BuyerScore, ScoreInfo } from 'app/domain/checkout';

/** What the chosen points are worth, to the nearest fen: the one figure for all that is shown, checked and paid. */
export const getPointsValue = (points: ScoreInfo | undefined): Fen =>
  points?.usePoint ? Math.round((points.usePoint * 100) / points.scoreWorth) : 0;

/** So many of the points used, as far as the order takes them; none when they are worth nothing. */
export function setUsedPoints(score: BuyerScore, points: number): ScoreInfo {
  const usePoint = score.scoreWorth > 0 ? Math.min(points, score.maxScore) : 0;
  return { ...score, usePoint, integral: usePoint && usePoint / score.scoreWorth };
}

interface Goods {
  sku: { skuCode?: string };
  quantity: number;
}

/** The most points that these goods of the mall's own shop take, and never more than the buyer has. */
export function calcMaxScore({ score, itemsMaxScore = [] }: BuyerScore, goods: Goods[]): number {
  if (itemsMaxScore.length === 0) return score;
  const quantities = new Map(goods.map(({ sku, quantity }) => [sku.skuCode, quantity]));
  const maxPoints = itemsMaxScore.reduce(
    (sum, { itemCode, itemMaxScore }) => sum + itemMaxScore * (quantities.get(itemCode) ?? 1),
    0,
  );
  return Math.min(maxPoints, score);
}
