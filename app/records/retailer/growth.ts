/*
 * Measures a promoter's current sales against the target for the next grade, and words the outcome
 * of last month's.
 */
import type { RetailerRankInfo } from 'app/records/retailer';

export const isSenior = ({ grade }: Partial<RetailerRankInfo>) => grade === 2;

/** How far this month's sales lead to next month's grade. */
export function growthOf(info: Partial<RetailerRankInfo>) {
  const { grade, instantSaleTotal: sold = 0, upSalesFee = 0, demoteSalesFee = 0 } = info;
  const target = grade === 1 ? upSalesFee : demoteSalesFee;
  // Capped at 1: 500 sold of 300 gives 1, while `missing` becomes -200. Without a target, nothing
  // is divided and one sale fills it.
  const done = target > 0 ? Math.min(sold / target, 1) : Number(sold > 0);
  return { sold, done, missing: target - sold, isPassed: sold > target };
}

/** What became of last month's sales. */
export function adjustmentText({ grade, levelAdjust }: Partial<RetailerRankInfo>): string {
  // Must precede the grade check: someone just demoted to grade 1 would otherwise read the text
  // about missing the promotion.
  if (levelAdjust === 2) return '未达到保级标准，本月请继续努力！';
  if (grade === 1) return '未达到升级标准，本月请继续努力！';
  if (levelAdjust === 1) return '已升级为高级曜推客，本月请继续努力！';
  return grade === 2 && levelAdjust === 3 ? '已达到保级标准，本月请继续努力！' : '';
}
