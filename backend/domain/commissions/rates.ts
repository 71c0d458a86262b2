import type { Goods } from '../catalog/catalog';

/** The commission rates of an item, in hundredths of a percent of the price paid. */
export interface CommissionRates {
  /** For an employee or a partner shop that sells the item without a promoter. */
  own: number;
  /** For an employee or a partner shop whose promoter sells the item. */
  contribution: number;
  /** For the promoter, by grade. */
  promoter: [junior: number, senior: number];
}

const NOTHING: CommissionRates = { own: 0, contribution: 0, promoter: [0, 0] };
const LARGE: CommissionRates = { own: 300, contribution: 100, promoter: [200, 250] };
const SMALL: CommissionRates = { own: 500, contribution: 150, promoter: [350, 420] };

const SMALL_DEPARTMENTS = [15, 17];

/** Spare parts, gifts and services earn no commission. */
export function getCommissionRates({ item, category }: Goods): CommissionRates {
  const department = Math.floor(category.id / 10);
  if (item.type !== 1 || department >= 90) return NOTHING;
  return SMALL_DEPARTMENTS.includes(department) ? SMALL : LARGE;
}

/** Whether the item earns a commission. Partner shops have contracts for exactly these items. */
export const hasCommission = (goods: Goods) => getCommissionRates(goods).own > 0;
