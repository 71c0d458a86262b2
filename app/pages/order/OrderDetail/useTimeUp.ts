import { useIsInSight } from 'app/core/navigation/useIsInSight';
import { wait } from 'app/core/wait';
import type { ShopOrderDetail } from 'app/records/order';
import { withStatus } from 'app/records/order/status';
import { useEffect, useRef, useState } from 'react';

const FIRST_PAUSE_MS = 3000;

/**
 * The order as its countdown has left it, and what a countdown calls at its end with the status that follows. That holds
 * until the mall, which is asked again at ever longer intervals, says something else than before.
 */
export function useTimeUp(loaded: ShopOrderDetail | undefined, reload: () => Promise<unknown>) {
  const [ended, setEnded] = useState<{ former?: number; status: number }>();
  const isInSight = useIsInSight();
  const newest = useRef(reload);
  newest.current = reload;
  const status = loaded?.shopOrder.status;
  const isAhead = ended !== undefined && ended.former === status;

  useEffect(() => {
    if (!isAhead) return;
    let isOver = false;
    const ask = async () => {
      for (let pause = FIRST_PAUSE_MS; !isOver; pause *= 2) {
        if (isInSight()) await newest.current().catch(() => {});
        await wait(pause);
      }
    };
    void ask();
    return () => {
      isOver = true;
    };
  }, [isAhead, isInSight]);

  return {
    order: loaded && isAhead ? withStatus(loaded, ended.status) : loaded,
    endWith: (next: number) => setEnded({ former: status, status: next }),
  };
}
