import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { changeStore, getStore } from 'app/core/storage/deviceStore';
import type { CashierParams } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { writeState } from 'app/records/payment/wechatState';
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
const PAYMENTS_KEPT = 5;

const idsOf = ({ orderIds }: Pick<CashierParams, 'orderIds'>) => orderIdsOf(orderIds).map(String);

export async function keepPayment(
  { orderIds, orderType, promotionId, stage, stageName, fee }: CashierParams,
  { paymentId, itemType, createTime }: Omit<PendingPayment, 'params'> = {},
) {
  const params = { orderIds, orderType, promotionId, stage, stageName, fee };
  const payment: PendingPayment = { params, paymentId, itemType, createTime };
  await changeStore<PendingPayment[]>('payments', (kept) =>
    [payment, ...(kept || [])].slice(0, PAYMENTS_KEPT),
  );
}

/** The last payment that was begun for these orders. */
export async function lastPayment(orderIds: CashierParams['orderIds']): Promise<PendingPayment | undefined> {
  const asked = idsOf({ orderIds });
  const isFor = ({ params }: PendingPayment) => asked.every((id) => idsOf(params).includes(id));
  const kept = (await getStore<PendingPayment[]>('payments')) || [];
  return asked.length > 0 ? kept.find(isFor) : undefined;
}

/** WeChat says who pays, and leads back to the cashier with a code for it. */
export async function askWechat(params: CashierParams) {
  await keepPayment(params);
  const address = settings.wechatAuthorization
    .replace('{redirect_uri}', encodeURIComponent(`${window.location.origin}/cashier/`))
    .replace('{state}', writeState(params.orderIds));
  await leaveForPayment(address);
}
