import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/kit/Toast';
import { eventBus } from 'app/core/eventBus';
import { yuanToFen } from 'app/core/format/money';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { isTrue } from 'app/core/parse';
import { useIsMounted } from 'app/core/useIsMounted';
import type { RefundApplication, RefundApplyResult } from 'app/records/afterSale';
import { problemOf } from 'app/records/afterSale/claim';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';
import type { RefundRequest } from './useRefundRequest';

interface Story {
  note: string;
  pictures: readonly string[];
}

const KEEP_INVOICE =
  '您的增值税专用发票已经开出并邮寄，若未签收，请您拒收发票，若已签收，请联系客服退回发票。';

/** The mailed invoice has to come back; what a review paid needs none. */
const hasMailedInvoice = ({ isCommentOrder, invoiceBackStatus }: RefundApplyResult) =>
  !isTrue(isCommentOrder) && Number(invoiceBackStatus) === 1;

/** Sends the request, once, and says what became of it. */
export function useApplication({ operate, orderId, orderType }: Params, desk: RefundFormConfig) {
  // An order and a line may have the same id.
  const to = `${operate} ${orderType} ${orderId}`;
  const once = useSubmitOnce({ act: '申请', place: { name: '售后记录', open: desk.openRequests }, to });
  const isOpen = useIsMounted();
  return async (request: RefundRequest, { note, pictures }: Story) => {
    const { kind, quantity, amount, reason } = request;
    const problem = problemOf(request);
    if (problem || !reason) return Toast.info(problem);
    const application: RefundApplication = {
      apiType: operate,
      orderIds: orderId,
      orderType: operate === 'returnApplyConfirmed' ? 2 : orderType,
      reasonType: reason.value,
      buyerNote: note,
      imagesJson: pictures.length ? JSON.stringify(pictures) : undefined,
      ...(kind !== '1' && { type: kind, refundFee: yuanToFen(amount) }),
      ...(kind === '3' && { quantity: Number(quantity) }),
    };
    const result = await once(() => desk.apply(application)).finally(() => {
      if (!isOpen()) eventBus.trigger('ORDER_CHANGED', request.preview.shopOrder.id);
    });
    if (!result) return Toast.info(NETWORK_TEXT);
    return hasMailedInvoice(result)
      ? desk.end(KEEP_INVOICE, 6)
      : desk.end(kind === '3' ? '申请退货成功' : '申请退款成功', 2);
  };
}
