import type { RetailerRankInfo } from 'app/domain/retailer';

type Graded = Pick<Partial<RetailerRankInfo>, 'grade'>;

export const isJunior = ({ grade }: Graded) => grade === 1;
export const isSenior = ({ grade }: Graded) => grade === 2;

/** Progress of this month's sales: for juniors towards becoming a senior, for seniors towards remaining one. */
export function getRetailerGrowth(info: Partial<RetailerRankInfo>) {
  const { instantSaleTotal: sold = 0, upSalesFee = 0, demoteSalesFee = 0 } = info;
  const target = isJunior(info) ? upSalesFee : demoteSalesFee;
  const progress = target > 0 ? Math.min(sold / target, 1) : Number(sold > 0);
  return { sold, progress, missing: target - sold, isPassed: sold > target };
}

/** Explains how last month's sales have changed the grade. */
export function getAdjustmentText(info: Partial<RetailerRankInfo>): string {
  const { levelAdjust } = info;
  if (levelAdjust === 2) return '未达到保级标准，本月请继续努力！';
  if (isJunior(info)) return '未达到升级标准，本月请继续努力！';
  if (levelAdjust === 1) return '已升级为高级曜推客，本月请继续努力！';
  return isSenior(info) && levelAdjust === 3 ? '已达到保级标准，本月请继续努力！' : '';
}
