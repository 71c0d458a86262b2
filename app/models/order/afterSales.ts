import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type {
  InvoiceBackAddress,
  RefundApplication,
  RefundApplyResult,
  RefundPreview,
} from 'app/domain/afterSale';
import * as service from 'app/services/afterSale';

export interface AfterSaleActions {
  /** Loads what can be refunded, and how much. */
  'order/getRefundPreview': Action<{ param: service.RefundPreviewQuery }, RefundPreview>;
  /** Submits a refund request. Resolves to undefined if the server didn't accept it. */
  'order/applyRefund': Action<{ param: RefundApplication }, RefundApplyResult | undefined>;
  /** Loads the address that VAT invoices must be mailed back to. */
  'order/getInvoiceBackMsg': Action<object, InvoiceBackAddress>;
  /** Resolves to whether the buyer can still get the cash back for reviewing this order line. */
  'order/getCommentRefundApplyStatus': Action<{ payload: { skuOrderId: Id } }, boolean>;
}

export const afterSaleEffects: EffectsOf<AfterSaleActions> = {
  getRefundPreview: ({ param }) => call(service.getRefundPreview, param),

  *applyRefund({ param }) {
    const result = yield* call(service.applyRefund, param);
    if (param.apiType === 'returnApplyConfirmed' && param.type === '3')
      yield* put({ type: 'member/getUserMemberInfo' });
    return result || undefined;
  },

  *getInvoiceBackMsg() {
    const address = yield* call(() => service.getInvoiceBackMsg().catch(() => undefined));
    return address?.receiverAddress ? address : settings.invoiceReturn;
  },

  getCommentRefundApplyStatus: ({ payload: { skuOrderId } }) =>
    call(service.getCommentRefundApplyStatus, skuOrderId),
};
