import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { changeStore, getStore } from 'app/core/storage/deviceStore';
import type { CashierParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { encodeWechatState } from 'app/domain/payment/wechatState';
import { leaveForPayment } from './paymentRedirect';

/** A payment that was begun on a page, which may be left for it, and what its cashier was opened with. */
export interface PendingPayment {
  params: CashierParams;
  paymentId?: Id;
  /** What the orders buy, as the payment's answer has it. */
  itemType?: string;
  /** When the orders were placed: of paid ones the mall no longer tells the cashier. */
  createTime?: number;
}

/** So many are kept: several pages of the browser may each have begun one. */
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

/** The last payment that was begun for these orders. */
export async function findPendingPayment(
  orderIds: CashierParams['orderIds'],
): Promise<PendingPayment | undefined> {
  const requestedIds = getOrderIds({ orderIds });
  const isFor = ({ params }: PendingPayment) => requestedIds.every((id) => getOrderIds(params).includes(id));
  const stored = (await getStore<PendingPayment[]>('payments')) || [];
  return requestedIds.length > 0 ? stored.find(isFor) : undefined;
}

/** WeChat says who pays, and leads back to the cashier with a code for it. */
export async function redirectToWechat(params: CashierParams) {
  await savePendingPayment(params);
  const url = settings.wechatAuthorization
    .replace('{redirect_uri}', encodeURIComponent(`${window.location.origin}/cashier/`))
    .replace('{state}', encodeWechatState(params.orderIds));
  await leaveForPayment(url);
}
