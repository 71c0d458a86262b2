import { onActive } from 'app/core/device/onActive';
import type { CashierParams } from 'app/domain/payment';
import { joinOrderIds } from 'app/domain/payment/orderIds';
import { arePaid } from 'app/models/pay/arePaid';
import { useEffect, useState } from 'react';

/**
 * Returns whether the orders have been paid, for example on another device. Checks that when the screen opens and when
 * the user returns to the app.
 */
export function useIsPaid(orderIds: CashierParams['orderIds'], stage?: CashierParams['stage']): boolean {
  const [isPaid, setPaid] = useState(false);
  const ids = joinOrderIds(orderIds);
  useEffect(() => {
    if (!ids) return;
    // Ignore errors, because the server rejects a second payment anyway.
    const check = () => void arePaid(ids.split('、'), stage).then(setPaid, () => {});
    check();
    return onActive(check);
  }, [ids, stage]);
  return isPaid;
}
