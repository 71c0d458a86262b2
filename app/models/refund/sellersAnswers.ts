import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { callService } from 'app/core/store/effects';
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
  sellerCancel: callService(({ param: { orderId } }) => service.withdrawRequest(orderId)),
  sellerRefund: callService(({ param: { orderId } }) => service.payBack(orderId)),
  sellerAgreeRefund: callService(({ param: { orderId } }) => service.agreeToRefund(orderId)),
  sellerAgreeReturn: callService(({ param: { orderId } }) => service.agreeToReturn(orderId)),
  sellerRejectRefund: callService(({ param: { orderId, reason } }) => service.refuseRefund(orderId, reason)),
  sellerRejectReturn: callService(({ param: { orderId, reason } }) => service.refuseReturn(orderId, reason)),
  previewSellerRefundOrder: callService(({ param }) => service.previewSellerRefund(param)),
};
