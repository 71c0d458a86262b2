import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { hasOpenLayer, subscribeToLayers } from 'app/components/overlay/layers';
import { ShakeSensor } from 'app/core/device/ShakeSensor';
import { hasShakeSensor } from 'app/core/edition';
import { parseDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { runAt } from 'app/core/runAt';
import { useDispatch } from 'app/core/store/hooks';
import { getDrawOutcome, type LotteryDrawResult } from 'app/domain/lottery';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { PrizeOutcome } from '../lottery/PrizeOutcome';
import { type DropSize, parseSizes } from './drop';
import { PrizeRainScreen } from './PrizeRainScreen';
import { HINT_DELAY_MS, ShakeHint } from './ShakeHint';

interface PrizeRainRecord extends DesignWidgetRecord {
  /** Start time of the game. */
  regBagTime?: string | number;
  promotionId?: Id;
  img?: { src?: string };
  /** Possible sizes of the falling images, such as "60*80". */
  imgSizes?: string[];
}

/**
 * A game: presents fall down the screen after the user shakes the phone, and tapping one draws a prize. Without a shake
 * sensor they fall automatically until the user has drawn or closed the game.
 */
export default function DesignPrizeRain({ designContext }: WidgetProps<PrizeRainRecord>) {
  const isCovered = useIsCovered();
  const hasStarted = useHasStarted(designContext.regBagTime);
  const [isInviting, setInviting] = useState(true);
  const { promotionId, img, imgSizes } = designContext;
  const sizes = useMemo(() => parseSizes(imgSizes), [imgSizes]);
  if (isCovered || !hasStarted || !promotionId || sizes.length === 0) return null;
  return (
    <Game
      promotionId={promotionId}
      img={img?.src}
      sizes={sizes}
      isInviting={isInviting}
      onInvited={() => setInviting(false)}
    />
  );
}

interface GameProps {
  promotionId: Id;
  img?: string;
  sizes: readonly DropSize[];
  /** Whether to invite the user to the game. False once they know it or have left the page. */
  isInviting: boolean;
  onInvited: () => void;
}

function Game({ promotionId, img, sizes, isInviting, onInvited }: GameProps) {
  const dispatch = useDispatch();
  const submitOnce = useSubmitOnce({ actionName: '抽奖' });
  const [isRaining, setRaining] = useState(false);
  /** Results that the user hasn't seen yet, shown one after the other. Quick taps can draw several prizes. */
  const [results, setResults] = useState<LotteryDrawResult[]>([]);

  const draw = async () => {
    try {
      const drawResult = await submitOnce(() =>
        dispatch({ type: 'design/getPrizeResult', payload: { promotionId } }),
      );
      onInvited();
      if (drawResult.id !== undefined && getDrawOutcome(drawResult))
        setResults((previous) => [...previous, drawResult]);
    } finally {
      setRaining(false);
    }
  };
  const endInvitation = useRef(onInvited);
  useEffect(() => endInvitation.current, []);
  const isCoveredByMore = useSyncExternalStore(subscribeToLayers, hasOpenLayer);
  const shouldRain = !hasShakeSensor && isInviting && !isRaining && !isCoveredByMore;
  useEffect(() => {
    if (!shouldRain) return undefined;
    const timer = setTimeout(() => setRaining(true), HINT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [shouldRain]);
  const shake = () => {
    onInvited();
    setRaining(true);
  };
  const close = () => {
    onInvited();
    setRaining(false);
  };
  return (
    <>
      {hasShakeSensor && <ShakeSensor onShake={shake} />}
      {hasShakeSensor && isInviting && <ShakeHint onEnd={onInvited} />}
      {isRaining && (
        <PrizeRainScreen img={img} sizes={sizes} onPress={() => draw().catch(() => {})} onClose={close} />
      )}
      <PrizeOutcome
        promotionId={promotionId}
        result={results[0]}
        onClose={() => setResults((previous) => previous.slice(1))}
      />
    </>
  );
}

function useHasStarted(time: string | number | undefined): boolean {
  const beginsAt = time ? parseDate(time).getTime() : Number.NaN;
  const [now, setNow] = useState(Date.now);
  useEffect(
    () => (beginsAt > Date.now() ? runAt(beginsAt, () => setNow(Date.now())) : undefined),
    [beginsAt],
  );
  return now >= beginsAt;
}
