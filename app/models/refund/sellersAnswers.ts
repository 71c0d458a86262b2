import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { RefundPreview } from 'app/records/afterSale';
import * as service from 'app/services/sales';

/** `orderId` is the request's. */
type Answer = Action<{ param: { orderId: Id } }>;
type Refusal = Action<{ param: { orderId: Id; reason: string } }>;

/** What the shop does with a request. */
export interface SellersAnswerActions {
  'refund/sellerCancel': Answer;
  /** Starts to pay the money back. */
  'refund/sellerRefund': Answer;
  'refund/sellerAgreeRefund': Answer;
  'refund/sellerAgreeReturn': Answer;
  'refund/sellerRejectRefund': Refusal;
  'refund/sellerRejectReturn': Refusal;
  'refund/previewSellerRefundOrder': Action<{ param: service.SellerPreviewQuery }, RefundPreview>;
}

export const sellersAnswerEffects: EffectsOf<SellersAnswerActions> = {
  sellerCancel: ({ param: { orderId } }) => call(service.withdrawRequest, orderId),
  sellerRefund: ({ param: { orderId } }) => call(service.payBack, orderId),
  sellerAgreeRefund: ({ param: { orderId } }) => call(service.agreeToRefund, orderId),
  sellerAgreeReturn: ({ param: { orderId } }) => call(service.agreeToReturn, orderId),
  sellerRejectRefund: ({ param: { orderId, reason } }) => call(service.refuseRefund, orderId, reason),
  sellerRejectReturn: ({ param: { orderId, reason } }) => call(service.refuseReturn, orderId, reason),
  previewSellerRefundOrder: ({ param }) => call(service.previewSellerRefund, param),
};
