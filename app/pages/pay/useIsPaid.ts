import { onActive } from 'app/core/device/onActive';
import type { CashierParams } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { arePaid } from 'app/models/pay/arePaid';
import { useEffect, useState } from 'react';

/**
 * Returns whether the orders have been paid, for example on another device. Checks that when the screen opens and when
 * the user returns to the app.
 */
export function useIsPaid(orderIds: CashierParams['orderIds'], stage?: CashierParams['stage']): boolean {
  const [isPaid, setPaid] = useState(false);
  // A string, so that the effect doesn't run again for a new array with the same IDs.
  const ids = JSON.stringify(parseOrderIds(orderIds));
  useEffect(() => {
    if (parseOrderIds(ids).length === 0) return;
    // Ignore errors, because the server rejects a second payment anyway.
    const check = () => void arePaid(ids, stage).then(setPaid, () => {});
    check();
    return onActive(check);
  }, [ids, stage]);
  return isPaid;
}
