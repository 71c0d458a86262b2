import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { RefundPreview } from 'app/domain/afterSale';
import * as service from 'app/services/sellerOrders';

/** Note: `orderId` is the ID of the refund request. */
type Decision = Action<{ param: { orderId: Id } }>;
type Rejection = Action<{ param: { orderId: Id; reason: string } }>;

/** The seller's decisions about a refund request. */
export interface SellerDecisionActions {
  'refund/sellerCancel': Decision;
  /** Starts paying the refund. */
  'refund/sellerRefund': Decision;
  'refund/sellerAgreeRefund': Decision;
  'refund/sellerAgreeReturn': Decision;
  'refund/sellerRejectRefund': Rejection;
  'refund/sellerRejectReturn': Rejection;
  'refund/previewSellerRefundOrder': Action<{ param: service.SellerPreviewQuery }, RefundPreview>;
}

export const sellerDecisionEffects: EffectsOf<SellerDecisionActions> = {
  sellerCancel: ({ param: { orderId } }) => call(service.cancelRefundRequest, orderId),
  sellerRefund: ({ param: { orderId } }) => call(service.startRefund, orderId),
  sellerAgreeRefund: ({ param: { orderId } }) => call(service.approveRefund, orderId),
  sellerAgreeReturn: ({ param: { orderId } }) => call(service.approveReturn, orderId),
  sellerRejectRefund: ({ param: { orderId, reason } }) => call(service.rejectRefund, orderId, reason),
  sellerRejectReturn: ({ param: { orderId, reason } }) => call(service.rejectReturn, orderId, reason),
  previewSellerRefundOrder: ({ param }) => call(service.previewSellerRefund, param),
};
