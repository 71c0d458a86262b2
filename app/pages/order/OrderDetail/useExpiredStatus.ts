import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { ShopOrderDetail } from 'app/domain/order';
import { setOrderStatus } from 'app/domain/order/status';
import { getOrderDetail } from 'app/services/order';
import { useEffect, useState } from 'react';

const FIRST_POLL_DELAY_MS = 3000;

/**
 * Shows the status that follows when a countdown ends, such as "expired", without waiting for the server. Meanwhile the order
 * is polled at growing intervals, until the server reports a new status.
 */
export function useExpiredStatus(loaded: ShopOrderDetail | undefined) {
  const dispatch = useDispatch();
  const [ended, setEnded] = useState<{ previousStatus?: number; status: number }>();
  const getIsFocused = useGetIsFocused();
  const { id, status } = loaded?.shopOrder ?? {};
  const isAhead = ended !== undefined && ended.previousStatus === status;

  useEffect(() => {
    if (!isAhead || id === undefined) return;
    let isOver = false;
    const refreshOrder = async () => {
      const orderDetail = await getOrderDetail(id);
      if (!isOver && getIsFocused()) dispatch({ type: 'order/success', payload: { orderDetail } });
    };
    const confirmAndRun = async () => {
      for (let pause = FIRST_POLL_DELAY_MS; !isOver; pause *= 2) {
        // The user hasn't asked for this request, so its errors aren't shown.
        if (getIsFocused()) await refreshOrder().catch(() => {});
        await wait(pause);
      }
    };
    void confirmAndRun();
    return () => {
      isOver = true;
    };
  }, [isAhead, id, getIsFocused, dispatch]);

  return {
    order: loaded && isAhead ? setOrderStatus(loaded, ended.status) : loaded,
    setExpiredStatus: (next: number) => setEnded({ previousStatus: status, status: next }),
  };
}
