import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { changeStore, getStore } from 'app/core/storage/deviceStore';
import type { CashierParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { encodeWechatState } from 'app/domain/payment/wechatState';
import { leaveForPayment } from './paymentRedirect';

/** A payment for which the user may have left the page, and the params of its cashier. */
export interface PendingPayment {
  params: CashierParams;
  paymentId?: Id;
  /** The type of the ordered items, from the response that started the payment. */
  itemType?: string;
  /** When the orders were placed. The server no longer returns this to the cashier once they are paid. */
  createTime?: number;
}

/** How many payments to store. The user may have started one in each of several tabs. */
const MAX_PENDING_PAYMENTS = 5;

const getOrderIds = ({ orderIds }: Pick<CashierParams, 'orderIds'>) => parseOrderIds(orderIds).map(String);

export async function savePendingPayment(
  { orderIds, orderType, promotionId, stage, stageName, fee }: CashierParams,
  { paymentId, itemType, createTime }: Omit<PendingPayment, 'params'> = {},
) {
  const params = { orderIds, orderType, promotionId, stage, stageName, fee };
  const payment: PendingPayment = { params, paymentId, itemType, createTime };
  await changeStore<PendingPayment[]>('payments', (stored) =>
    [payment, ...(stored || [])].slice(0, MAX_PENDING_PAYMENTS),
  );
}

/** The latest payment that was started for these orders. */
export async function findPendingPayment(
  orderIds: CashierParams['orderIds'],
): Promise<PendingPayment | undefined> {
  const requestedIds = getOrderIds({ orderIds });
  const isFor = ({ params }: PendingPayment) => requestedIds.every((id) => getOrderIds(params).includes(id));
  const stored = (await getStore<PendingPayment[]>('payments')) || [];
  return requestedIds.length > 0 ? stored.find(isFor) : undefined;
}

/** Redirects to WeChat, which identifies the payer and redirects back to the cashier with a code for the payment. */
export async function redirectToWechat(params: CashierParams) {
  await savePendingPayment(params);
  const url = settings.wechatAuthorization
    .replace('{redirect_uri}', encodeURIComponent(`${window.location.origin}/cashier/`))
    .replace('{state}', encodeWechatState(params.orderIds));
  await leaveForPayment(url);
}
