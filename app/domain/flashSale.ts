import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';

export interface SeckillItem {
  item: { id: Id; name?: string; highPrice?: Fen; listMainImage?: string; advertise?: string };
  skuId?: Id;
  promotion?: { id: Id };
  promotionPrice: Fen;
  /** 1: the sale hasn't begun. */
  promotionStatus?: number | string;
  /** How many asked to be reminded. */
  itemNoticNum?: number;
  seckillInfo?: SeckillInfo;
}

export interface SeckillInfo {
  /** What operators let people guess until the sale begins, such as "1?99". */
  warmPrice?: string;
  canBuyQuantity?: number;
  remainStockQuantity?: number;
  stockQuantity?: number;
  /** The user asked to be reminded. */
  booked?: boolean;
}

/** What is sold cheaply for some hours. */
export interface SeckillShow {
  items?: SeckillItem[];
  isCurrent: boolean;
  /** When it begins. */
  time: number;
  /** When it ends. */
  firstEndAt: number;
}

/** The share of the stock that is gone, in whole tenths of it and as a percentage. */
export function getSoldPercent({ stockQuantity = 0, canBuyQuantity = 0 }: SeckillInfo): number {
  if (stockQuantity <= 0) return 0;
  return Math.max(0, 10 * Math.floor((10 * (stockQuantity - canBuyQuantity)) / stockQuantity));
}
