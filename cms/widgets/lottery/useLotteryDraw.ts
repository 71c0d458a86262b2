import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import type { Id } from 'app/core/id';
import { useDispatch, useStore } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { wait } from 'app/core/wait';
import type { LotteryDrawResult, Prize } from 'app/domain/lottery';
import { useEffect, useRef, useState } from 'react';
import { animateDraw, RING_LENGTH } from './animateDraw';

/** Results that the user hasn't closed yet, by user and promotion. They are shown again on the next visit. */
const unclosedResults = new Map<string, LotteryDrawResult>();

/** Draws a prize, and moves the highlight on the board in the meantime. Only one draw runs at a time. */
export function useLotteryDraw(
  promotionId: Id,
  prizes: readonly Prize[],
  onEnd: (result: LotteryDrawResult) => void,
  showOwn: () => unknown,
) {
  const dispatch = useDispatch();
  const { getState } = useStore();
  const isMounted = useIsMounted();
  const submitOnce = useSubmitOnce({ actionName: '抽奖', resultScreen: { name: '中奖记录', open: showOwn } });
  const currentIndex = useRef(-1);
  const isDrawing = useRef(false);
  const [activeIndex, setActiveIndex] = useState(-1);

  const getResultKey = () => `${getState().user.userId} ${promotionId}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the user opens the page
  useEffect(() => {
    const result = unclosedResults.get(getResultKey());
    if (result) onEnd(result);
  }, []);

  const step = () => {
    currentIndex.current = (currentIndex.current + 1) % RING_LENGTH;
    setActiveIndex(currentIndex.current);
    return currentIndex.current;
  };
  const draw = async () => {
    if (isDrawing.current) return;
    isDrawing.current = true;
    const key = getResultKey();
    let result: LotteryDrawResult | undefined;
    let hasFailed = false;
    submitOnce(() => dispatch({ type: 'design/getPrizeResult', payload: { promotionId } })).then(
      (drawResult) => {
        result = drawResult;
        if (!isMounted()) unclosedResults.set(key, drawResult);
      },
      () => {
        hasFailed = true;
      },
    );
    const isCancelled = () => hasFailed || !isMounted();
    await animateDraw({ step, prizes, pause: wait, isCancelled, getResult: () => result });
    isDrawing.current = false;
    if (!result) return;
    unclosedResults.set(key, result);
    if (isMounted()) onEnd(result);
  };
  return { activeIndex, draw, clearResult: () => unclosedResults.delete(getResultKey()) };
}
