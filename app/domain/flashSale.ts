import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';

export interface SeckillItem {
  item: { id: Id; name?: string; highPrice?: Fen; listMainImage?: string; advertise?: string };
  skuId?: Id;
  promotion?: { id: Id };
  promotionPrice: Fen;
  /** 1: the sale hasn't started. */
  promotionStatus?: number | string;
  /** Number of users who have set a reminder. */
  itemNoticNum?: number;
  seckillInfo?: SeckillInfo;
}

export interface SeckillInfo {
  /** Teaser price such as "1?99", shown until the sale starts. */
  warmPrice?: string;
  /** Number of pieces that are still available. */
  canBuyQuantity?: number;
  remainStockQuantity?: number;
  stockQuantity?: number;
  /** The user has set a reminder. */
  booked?: boolean;
}

/** A time slot of flash sales, with its items. */
export interface SeckillShow {
  items?: SeckillItem[];
  isCurrent: boolean;
  /** Start of the time slot, in ms. */
  time: number;
  /** End of the time slot, in ms. */
  firstEndAt: number;
}

/** Percentage of the stock that is sold, rounded down to a multiple of 10. */
export function getSoldPercent({ stockQuantity = 0, canBuyQuantity = 0 }: SeckillInfo): number {
  if (stockQuantity <= 0) return 0;
  return Math.max(0, 10 * Math.floor((10 * (stockQuantity - canBuyQuantity)) / stockQuantity));
}
