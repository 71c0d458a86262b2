import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';

export interface SeckillItem {
  item: { id: Id; name?: string; highPrice?: Fen; listMainImage?: string };
  promotionPrice: Fen;
  /** 1: the sale hasn't begun. */
  promotionStatus?: number | string;
  /** What operators let people guess until then, such as "1?99". */
  seckillInfo?: { warmPrice?: string };
}

/** The flash sale that runs now, or else the next one. */
export interface SeckillShow {
  items?: SeckillItem[];
  isCurrent: boolean;
  /** When the next one begins. */
  time: number;
  /** When the running one ends. */
  firstEndAt: number;
}
