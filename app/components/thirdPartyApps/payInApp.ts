import { httpClient, type RequestError } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import { simulateThirdPartyApp } from './simulateThirdPartyApp';

/** The result that a payment app returns. */
export interface PaymentAppResult {
  success: boolean;
  error?: 'alipay.not.install' | 'wechat.not.install';
  /** A message for the user, if the reason is known. */
  errorMessage?: string;
}

/** The payment order from the server: a signed string, or separate fields. */
export type PaymentOrder = { sign?: string } & Record<string, unknown>;

/**
 * Pays on the local backend. In production, the user pays in the other app, whose provider then notifies the server.
 */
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

/** Opens another app with a payment order. If the user comes back without a result, the promise never resolves. */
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
