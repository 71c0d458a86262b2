import { httpClient, type RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import { simulateThirdPartyApp } from './simulateThirdPartyApp';

/** How a payment app comes back. */
export interface PaymentAppResult {
  success: boolean;
  error?: 'alipay.not.install' | 'wechat.not.install';
  /** Why it failed, where there is more to say. */
  errorMessage?: string;
}

/** The server's payment order: a signed text, or its fields one by one. */
export type PaymentOrder = { sign?: string } & Record<string, unknown>;

/** People pay at the app's maker, who tells the mall. Here the mall is told at once. */
async function payOnLocalBackend({ sign, paymentId }: PaymentOrder): Promise<PaymentAppResult> {
  const id = paymentId ?? new URLSearchParams(sign).get('paymentId');
  try {
    await httpClient.post(url`/_backend/events/pay`).send({ paymentId: Number(id) });
    return { success: true };
  } catch (error) {
    const { response } = error as RequestError;
    return { success: false, errorMessage: response?.body?.message };
  }
}

const neverResolves = new Promise<PaymentAppResult>(() => {});

/** Hands a payment order to another app. Whoever comes back from there without a word has no answer. */
export async function payInApp(
  name: string,
  order: PaymentOrder,
  notInstalled?: PaymentAppResult['error'],
): Promise<PaymentAppResult> {
  const getResult = await simulateThirdPartyApp<() => PaymentAppResult | Promise<PaymentAppResult>>(name, {
    支付成功: () => payOnLocalBackend(order),
    支付失败: () => ({ success: false }),
    取消支付: () => ({ success: false, errorMessage: '支付已取消' }),
    未安装: () => ({ success: false, error: notInstalled }),
    没有结果: () => neverResolves,
  });
  return getResult();
}
