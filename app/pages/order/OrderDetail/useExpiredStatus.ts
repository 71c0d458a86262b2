import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { ShopOrderDetail } from 'app/domain/order';
import { setOrderStatus } from 'app/domain/order/status';
import { getOrderDetail } from 'app/services/order';
import { useEffect, useState } from 'react';

const FIRST_POLL_DELAY_MS = 3000;

/**
 * When a countdown ends, shows the next status, such as "expired", without waiting for the server. Meanwhile, polls the
 * order at growing intervals until the server reports a new status.
 */
export function useExpiredStatus(loadedOrder: ShopOrderDetail | undefined) {
  const dispatch = useDispatch();
  const [expiredStatus, setExpired] = useState<{ previousStatus?: number; status: number }>();
  const getIsFocused = useGetIsFocused();
  const { id, status } = loadedOrder?.shopOrder ?? {};
  const isAhead = expiredStatus !== undefined && expiredStatus.previousStatus === status;

  useEffect(() => {
    if (!isAhead || id === undefined) return;
    let isOver = false;
    const refreshOrder = async () => {
      const orderDetail = await getOrderDetail(id);
      if (!isOver && getIsFocused()) dispatch({ type: 'order/success', payload: { orderDetail } });
    };
    const pollStatus = async () => {
      for (let delay = FIRST_POLL_DELAY_MS; !isOver; delay *= 2) {
        // Ignore errors, because the user didn't request this.
        if (getIsFocused()) await refreshOrder().catch(() => {});
        await wait(delay);
      }
    };
    void pollStatus();
    return () => {
      isOver = true;
    };
  }, [isAhead, id, getIsFocused, dispatch]);

  return {
    order: loadedOrder && isAhead ? setOrderStatus(loadedOrder, expiredStatus.status) : loadedOrder,
    setExpiredStatus: (next: number) => setExpired({ previousStatus: status, status: next }),
  };
}
