import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import type { Id } from 'app/core/id';
import { useDispatch, useStore } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { wait } from 'app/core/wait';
import type { LotteryDrawResult, Prize } from 'app/records/lottery';
import { useEffect, useRef, useState } from 'react';
import { RING, roll } from './ring';

/** Results that the user hasn't closed yet, by user and promotion. They are shown again on the next visit. */
const unclosed = new Map<string, LotteryDrawResult>();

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
    const result = unclosed.get(keyNow());
    if (result) onEnd(result);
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
        if (!isOpen()) unclosed.set(key, drawn);
      },
      () => {
        hasFailed = true;
      },
    );
    const isOver = () => hasFailed || !isOpen();
    await roll({ step, prizes, pause: wait, isOver, drawn: () => result });
    isDrawing.current = false;
    if (!result) return;
    unclosed.set(key, result);
    if (isOpen()) onEnd(result);
  };
  return { lit, draw, forgetResult: () => unclosed.delete(keyNow()) };
}
