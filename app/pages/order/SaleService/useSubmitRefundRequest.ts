import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/overlay/Toast';
import { eventBus } from 'app/core/eventBus';
import { yuanToFen } from 'app/core/format/money';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { isTrue } from 'app/core/parse';
import { useIsMounted } from 'app/core/useIsMounted';
import type { RefundApplication, RefundApplyResult } from 'app/domain/afterSale';
import { validateRefund } from 'app/domain/afterSale/refundAmount';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';
import type { RefundRequest } from './useRefundRequest';

interface RefundExplanation {
  note: string;
  imageUrls: readonly string[];
}

const RETURN_INVOICE_TEXT =
  '您的增值税专用发票已经开出并邮寄，若未签收，请您拒收发票，若已签收，请联系客服退回发票。';

/** Whether the buyer has to return a mailed invoice. Cash back for a review doesn't require that. */
const hasMailedInvoice = ({ isCommentOrder, invoiceBackStatus }: RefundApplyResult) =>
  !isTrue(isCommentOrder) && Number(invoiceBackStatus) === 1;

/**
 * Returns a function that validates and submits the refund request, and shows the result. It can't be submitted twice.
 */
export function useSubmitRefundRequest({ operate, orderId, orderType }: Params, config: RefundFormConfig) {
  // Include the type, because an order and an order line may have the same ID.
  const targetId = `${operate} ${orderType} ${orderId}`;
  const submitOnce = useSubmitOnce({
    actionName: '申请',
    resultScreen: { name: '售后记录', open: config.openRefundList },
    targetId,
  });
  const isMounted = useIsMounted();
  return async (request: RefundRequest, { note, imageUrls }: RefundExplanation) => {
    const { kind, quantity, amount, reason } = request;
    const problem = validateRefund(request);
    if (problem || !reason) return Toast.info(problem);
    const application: RefundApplication = {
      apiType: operate,
      orderIds: orderId,
      orderType: operate === 'returnApplyConfirmed' ? 2 : orderType,
      reasonType: reason.value,
      buyerNote: note,
      imagesJson: imageUrls.length ? JSON.stringify(imageUrls) : undefined,
      ...(kind !== '1' && { type: kind, refundFee: yuanToFen(amount) }),
      ...(kind === '3' && { quantity: Number(quantity) }),
    };
    const result = await submitOnce(() => config.submit(application)).finally(() => {
      if (!isMounted()) eventBus.trigger('ORDER_CHANGED', request.preview.shopOrder.id);
    });
    if (!result) return Toast.info(NETWORK_ERROR_MESSAGE);
    return hasMailedInvoice(result)
      ? config.finish(RETURN_INVOICE_TEXT, 6)
      : config.finish(kind === '3' ? '申请退货成功' : '申请退款成功', 2);
  };
}
