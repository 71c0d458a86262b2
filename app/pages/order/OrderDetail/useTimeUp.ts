import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { ShopOrderDetail } from 'app/records/order';
import { withStatus } from 'app/records/order/status';
import { getOrderDetail } from 'app/services/order';
import { useEffect, useState } from 'react';

const FIRST_PAUSE_MS = 3000;

/**
 * Shows the status that follows when a countdown ends, such as "expired", without waiting for the server. Meanwhile the order
 * is polled at growing intervals, until the server reports a new status.
 */
export function useTimeUp(loaded: ShopOrderDetail | undefined) {
  const dispatch = useDispatch();
  const [ended, setEnded] = useState<{ previousStatus?: number; status: number }>();
  const isInSight = useGetIsFocused();
  const { id, status } = loaded?.shopOrder ?? {};
  const isAhead = ended !== undefined && ended.previousStatus === status;

  useEffect(() => {
    if (!isAhead || id === undefined) return;
    let isOver = false;
    const look = async () => {
      const orderDetail = await getOrderDetail(id);
      if (!isOver && isInSight()) dispatch({ type: 'order/success', payload: { orderDetail } });
    };
    const ask = async () => {
      for (let pause = FIRST_PAUSE_MS; !isOver; pause *= 2) {
        // The user hasn't asked for this request, so its errors aren't shown.
        if (isInSight()) await look().catch(() => {});
        await wait(pause);
      }
    };
    void ask();
    return () => {
      isOver = true;
    };
  }, [isAhead, id, isInSight, dispatch]);

  return {
    order: loaded && isAhead ? withStatus(loaded, ended.status) : loaded,
    endWith: (next: number) => setEnded({ previousStatus: status, status: next }),
  };
}
