import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import type { Id } from 'app/core/id';
import { useDispatch, useStore } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { wait } from 'app/core/wait';
import type { LotteryDrawResult, Prize } from 'app/records/lottery';
import { useEffect, useRef, useState } from 'react';
import { RING, roll } from './ring';

/** Draws that ended after their person had left the page, by person and promotion. The next visit shows them. */
const unseen = new Map<string, LotteryDrawResult>();

/** The light on the board, and the draw that moves it. One draw runs at a time. */
export function useDraw(
  promotionId: Id,
  prizes: readonly Prize[],
  onEnd: (result: LotteryDrawResult) => void,
  showOwn: () => unknown,
) {
  const dispatch = useDispatch();
  const { getState } = useStore();
  const isOpen = useIsMounted();
  const once = useSubmitOnce({ act: '抽奖', place: { name: '中奖记录', open: showOwn } });
  const place = useRef(-1);
  const isDrawing = useRef(false);
  const [lit, setLit] = useState(-1);

  const keyNow = () => `${getState().user.userId} ${promotionId}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new visit looks for one
  useEffect(() => {
    const key = keyNow();
    const result = unseen.get(key);
    if (unseen.delete(key) && result) onEnd(result);
  }, []);

  const step = () => {
    place.current = (place.current + 1) % RING;
    setLit(place.current);
    return place.current;
  };
  const draw = async () => {
    if (isDrawing.current) return;
    isDrawing.current = true;
    const key = keyNow();
    let result: LotteryDrawResult | undefined;
    let hasFailed = false;
    once(() => dispatch({ type: 'design/getPrizeResult', payload: { promotionId } })).then(
      (drawn) => {
        result = drawn;
        if (!isOpen()) unseen.set(key, drawn);
      },
      () => {
        hasFailed = true;
      },
    );
    const isOver = () => hasFailed || !isOpen();
    await roll({ step, prizes, pause: wait, isOver, drawn: () => result });
    isDrawing.current = false;
    if (!result) return;
    if (isOpen()) onEnd(result);
    else unseen.set(key, result);
  };
  return { lit, draw };
}
