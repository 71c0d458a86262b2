import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useIsOpen } from 'app/core/useIsOpen';
import type { LotteryDrawResult, Prize } from 'app/records/lottery';
import { useRef, useState } from 'react';
import { RING, roll } from './ring';

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The light on the board, and the draw that moves it. One draw runs at a time. */
export function useDraw(
  promotionId: Id,
  prizes: readonly Prize[],
  onEnd: (result: LotteryDrawResult) => void,
) {
  const dispatch = useDispatch();
  const isOpen = useIsOpen();
  const place = useRef(-1);
  const isDrawing = useRef(false);
  const [lit, setLit] = useState(-1);

  const step = () => {
    place.current = (place.current + 1) % RING;
    setLit(place.current);
    return place.current;
  };
  const draw = async () => {
    if (isDrawing.current) return;
    isDrawing.current = true;
    let result: LotteryDrawResult | undefined;
    let hasFailed = false;
    dispatch({ type: 'design/getPrizeResult', payload: { promotionId } }).then(
      (drawn) => {
        result = drawn;
      },
      () => {
        hasFailed = true;
      },
    );
    const isOver = () => hasFailed || !isOpen();
    await roll({ step, prizes, pause, isOver, drawn: () => result });
    isDrawing.current = false;
    if (result && isOpen()) onEnd(result);
  };
  return { lit, draw };
}
