import { queryText, withQuery } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { settings } from 'app/core/settings';
import { getStore, setStore } from 'app/core/storage/store';
import type { CashierParams, PayAnswer } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';

/** A payment for which the buyer left the mall's page, and what its cashier was opened with. */
interface PaymentOutside {
  params: CashierParams;
  paymentId?: Id;
}

const keep = ({ orderIds, orderType, promotionId, stage, stageName, fee }: CashierParams, paymentId?: Id) => {
  const payment: PaymentOutside = {
    params: { orderIds, orderType, promotionId, stage, stageName, fee },
    paymentId,
  };
  return setStore('payment', payment);
};

/** The payment that the buyer left for, if it was for these orders. */
export async function paymentOutside(
  orderIds: CashierParams['orderIds'],
): Promise<PaymentOutside | undefined> {
  const payment = await getStore<PaymentOutside>('payment');
  if (!payment) return undefined;
  const paid = orderIdsOf(payment.params.orderIds).map(String);
  const asked = orderIdsOf(orderIds);
  return asked.length > 0 && asked.every((id) => paid.includes(String(id))) ? payment : undefined;
}

/** The provider's page takes the place of the mall's. */
export async function payOutside(params: CashierParams, { paymentId, result }: PayAnswer) {
  await keep(params, paymentId);
  if (result?.redirectUrl) window.location.assign(result.redirectUrl);
}

/** WeChat says who pays, and leads back to the cashier with a code for it. */
export async function askWechat(params: CashierParams) {
  await keep(params);
  const query = { redirect_uri: `${window.location.origin}/cashier/`, state: JSON.stringify(params) };
  window.location.assign(withQuery(settings.wechatAuthorization, queryText(query)));
}
