import type { Goods } from '../catalog/catalog';

/** What selling an item earns, in hundredths of a percent of what was paid for it. */
export interface CommissionRates {
  /** Whoever sells it alone, an employee or a partner shop. */
  own: number;
  /** The same one when a promoter of theirs sold it. */
  contribution: number;
  /** The promoter, by grade: junior and senior. */
  promoter: [junior: number, senior: number];
}

const NOTHING: CommissionRates = { own: 0, contribution: 0, promoter: [0, 0] };
const LARGE: CommissionRates = { own: 300, contribution: 100, promoter: [200, 250] };
const SMALL: CommissionRates = { own: 500, contribution: 150, promoter: [350, 420] };

const SMALL_DEPARTMENTS = [15, 17];

/** Spare parts, gifts and services earn nothing. */
export function getCommissionRates({ item, category }: Goods): CommissionRates {
  const department = Math.floor(category.id / 10);
  if (item.type !== 1 || department >= 90) return NOTHING;
  return SMALL_DEPARTMENTS.includes(department) ? SMALL : LARGE;
}

/** Partner shops have signed for all that pays them something. */
export const hasCommission = (goods: Goods) => getCommissionRates(goods).own > 0;
