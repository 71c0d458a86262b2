import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ShopOrderDetail, SkuOrderAndOperations } from './order';

/** How often somebody takes part in promotions of each kind. */
export interface ActivityCounts {
  bookingCount?: number;
  presaleCount?: number;
  seckillCount?: number;
}

/** A booking, or a flash sale of which somebody is reminded. */
export interface ActivityRow {
  bookingLog: { itemId: Id; updatedAt: number };
  item?: { name?: string; mainImage?: string };
  sku?: { attrs?: { attrVal?: string }[] };
  promotionOrderStartAt?: number;
  promotionOrderEndAt?: number;
  promotionPrice?: Fen;
  /** -1 ended, -2 void; otherwise the time decides. */
  promotionStatus?: number;
  /** In place of the price until the sale begins. */
  sharebPrice?: string;
}

/** A presold order as its own list has it: the deposits stand on its lines alone, the attributes on their variants. */
export interface PresaleOrderRow extends Omit<ShopOrderDetail, 'quorvelSkuOrderAndOperationReforms'> {
  skuOrderAndOperations: SkuOrderAndOperations[];
}
