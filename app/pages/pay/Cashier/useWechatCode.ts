import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef } from 'react';
import type { StartPayment } from './usePayment';

/**
 * Continues a payment in WeChat's browser. To identify the payer, WeChat redirects the buyer to its own page, and then
 * back with a code. The payment starts once the orders have loaded.
 */
export function useWechatCode(code: string | undefined, isReady: boolean, pay: StartPayment) {
  const { setParams } = useNavigation();
  const latestPay = useRef(pay);
  latestPay.current = pay;
  useEffect(() => {
    if (!code || !isReady) return;
    // A code works only once.
    setParams({ code: undefined });
    void latestPay.current('wechatpay-jsapi', code);
  }, [code, isReady, setParams]);
}
