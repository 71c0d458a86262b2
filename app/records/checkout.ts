import type { Id } from 'app/core/id';
import type { ChosenService } from './cart';

/** A line to buy, as it is handed to the order confirmation. */
export interface SkuIdAndQuantity {
  skuId: Id;
  quantity: number;
  promotionId?: Id;
  valueAddRelations?: ChosenService[];
  shopPromotionId?: Id;
}
