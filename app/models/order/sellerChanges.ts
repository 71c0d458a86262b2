import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { RefundApplication, RefundApplyResult } from 'app/domain/afterSale';
import type { OrderAllocation } from 'app/domain/order';
import * as service from 'app/services/sellerOrders';

/** The seller's operations on an order. */
export interface SellerOrderActions {
  'order/sellerCancel': Action<{ param: { orderId: Id } }>;
  /** Marks an order line as shipped. Note: `orderId` is the ID of the line. */
  'order/sellerDelivery': Action<{ param: { orderId: Id } }>;
  /** Loads the price range within which the seller can change the price of an order line. */
  'order/getOrderAllocation': Action<{ param: { skuOrderId: Id } }, OrderAllocation>;
  'order/updatePrice': Action<{ param: { id: Id; fee: Fen | '' } }>;
  /**
   * Requests a refund or return on behalf of the buyer. Resolves to undefined if the server didn't accept the request.
   */
  'order/sellerApplyRefund': Action<{ param: RefundApplication }, RefundApplyResult | undefined>;
}

export const sellerOrderEffects: EffectsOf<SellerOrderActions> = {
  sellerCancel: ({ param: { orderId } }) => call(service.closeOrder, orderId),
  sellerDelivery: ({ param: { orderId } }) => call(service.shipOrderLine, orderId),
  getOrderAllocation: ({ param: { skuOrderId } }) => call(service.getOrderAllocation, skuOrderId),
  updatePrice: ({ param }) => call(service.updatePrice, param),
  *sellerApplyRefund({ param }) {
    return (yield* call(service.requestRefundForBuyer, param)) || undefined;
  },
};
