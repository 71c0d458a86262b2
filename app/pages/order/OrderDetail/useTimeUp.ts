import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { ShopOrderDetail } from 'app/records/order';
import { withStatus } from 'app/records/order/status';
import { getOrderDetail } from 'app/services/order';
import { useEffect, useState } from 'react';

const FIRST_PAUSE_MS = 3000;

/**
 * The order as its countdown has left it, and what a countdown calls at its end with the status that follows. That holds
 * until the mall, which is asked again at ever longer intervals, says something else than before.
 */
export function useTimeUp(loaded: ShopOrderDetail | undefined) {
  const dispatch = useDispatch();
  const [ended, setEnded] = useState<{ former?: number; status: number }>();
  const isInSight = useGetIsFocused();
  const { id, status } = loaded?.shopOrder ?? {};
  const isAhead = ended !== undefined && ended.former === status;

  useEffect(() => {
    if (!isAhead || id === undefined) return;
    let isOver = false;
    const look = async () => {
      const orderDetail = await getOrderDetail(id);
      if (!isOver && isInSight()) dispatch({ type: 'order/success', payload: { orderDetail } });
    };
    const ask = async () => {
      for (let pause = FIRST_PAUSE_MS; !isOver; pause *= 2) {
        // Nobody has asked for it, and nobody hears that it failed.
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
    endWith: (next: number) => setEnded({ former: status, status: next }),
  };
}
