import { ShakeSensor } from 'app/core/device/ShakeSensor';
import type { Id } from 'app/core/id';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { type LotteryDrawResult, outcomeOf } from 'app/records/lottery';
import type { DesignWidgetRecord, WidgetProps } from 'design/records';
import { useEffect, useMemo, useState } from 'react';
import { PrizeOutcome } from '../lottery/PrizeOutcome';
import { sizesOf } from './drop';
import { PrizeRainScreen } from './PrizeRainScreen';
import { ShakeHint } from './ShakeHint';

interface PrizeRainRecord extends DesignWidgetRecord {
  /** When the game opens. */
  regBagTime?: string | number;
  promotionId?: Id;
  img?: { src?: string };
  /** Of the falling pictures, as "60*80". */
  imgSizes?: string[];
}

/** A game: whoever shakes the phone sees presents rain, and draws a prize by tapping one. */
export default function DesignPrizeRain({ designContext }: WidgetProps<PrizeRainRecord>) {
  const isCovered = useIsCovered();
  const hasBegun = useHasBegun(designContext.regBagTime);
  const { promotionId } = designContext;
  if (isCovered || !hasBegun || !promotionId) return null;
  return <Game record={designContext} promotionId={promotionId} />;
}

function Game({ record, promotionId }: { record: PrizeRainRecord; promotionId: Id }) {
  const dispatch = useDispatch();
  const sizes = useMemo(() => sizesOf(record.imgSizes), [record.imgSizes]);
  const [isRaining, setRaining] = useState(false);
  /** Who taps twice draws twice: each prize waits until the one before it was seen. */
  const [results, setResults] = useState<LotteryDrawResult[]>([]);

  const draw = async () => {
    try {
      const drawn = await dispatch({ type: 'design/getPrizeResult', payload: { promotionId } });
      if (outcomeOf(drawn)) setResults((before) => [...before, drawn]);
    } finally {
      setRaining(false);
    }
  };
  return (
    <>
      {sizes.length > 0 && <ShakeSensor onShake={() => setRaining(true)} />}
      <ShakeHint />
      {isRaining && (
        <PrizeRainScreen
          img={record.img?.src}
          sizes={sizes}
          onPress={() => draw().catch(() => {})}
          onClose={() => setRaining(false)}
        />
      )}
      <PrizeOutcome
        promotionId={promotionId}
        result={results[0]}
        onClose={() => setResults((before) => before.slice(1))}
      />
    </>
  );
}

/** The longest that a timer can wait. */
const LONGEST_MS = 2 ** 31 - 1;

function useHasBegun(time: string | number | undefined): boolean {
  const beginsAt = time
    ? new Date(typeof time === 'string' ? time.replace(' ', 'T') : time).getTime()
    : Number.NaN;
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const wait = beginsAt - Date.now();
    if (!(wait > 0)) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.min(wait, LONGEST_MS));
    return () => clearTimeout(timer);
  }, [beginsAt]);
  return now >= beginsAt;
}
