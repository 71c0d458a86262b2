import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ShopOrderDetail, SkuOrderAndOperations } from './order';

/** Number of the user's bookings, presale orders and flash sales, shown on the tabs of "我的活动". */
export interface ActivityCounts {
  bookingCount?: number;
  presaleCount?: number;
  seckillCount?: number;
}

/** A row in the user's lists of bookings and flash sales. */
export interface ActivityRow {
  /** `updatedAt` is the time of the booking. */
  bookingLog: { itemId: Id; updatedAt: number };
  item?: { name?: string; mainImage?: string };
  sku?: { attrs?: { attrVal?: string }[] };
  promotionOrderStartAt?: number;
  promotionOrderEndAt?: number;
  promotionPrice?: Fen;
  /** -1: ended, -2: void. Otherwise the sale is open from `promotionOrderStartAt` to `promotionOrderEndAt`. */
  promotionStatus?: number;
  /** Teaser price such as "3???", shown instead of the price until the sale starts. */
  sharebPrice?: string;
}

/**
 * A row in the user's list of presale orders. Unlike in other lists, only `skuOrder` has the deposit, and only `sku`
 * the attributes.
 */
export interface PresaleOrderRow extends Omit<ShopOrderDetail, 'quorvelSkuOrderAndOperationReforms'> {
  skuOrderAndOperations: SkuOrderAndOperations[];
}
