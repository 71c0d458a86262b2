import { Image } from 'app/components/kit/Image';
import { useHeightToCome } from 'app/components/kit/useHeightToCome';
import { getWindowWidth } from 'app/components/style/window';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { images } from 'app/images';
import type { DrawnPrizeRecord, LotteryDrawResult, Prize } from 'app/records/lottery';
import { DesignPicture } from 'design/DesignPicture';
import type { DesignWidgetRecord, WidgetProps } from 'design/records';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PrizeBoard } from './PrizeBoard';
import { PrizeLists } from './PrizeLists';
import { PrizeOutcome } from './PrizeOutcome';
import { useDraw } from './useDraw';

type LotteryRecord = DesignWidgetRecord<{
  id?: Id;
  src?: string | { src?: string };
  backgroundColor?: string;
}>;

/** A board of prizes, one of which is drawn, and who has won what. */
export default function DesignLottery({ designContext: { content } }: WidgetProps<LotteryRecord>) {
  const { id, src, backgroundColor = '#009391' } = content?.data ?? {};
  const dispatch = useDispatch();
  const { answer, isAsking } = useAnswer(
    useCallback(
      async () => (id ? dispatch({ type: 'lottery/getPrizeInfo', payload: id }) : undefined),
      [dispatch, id],
    ),
  );
  useHeightToCome(isAsking);
  const prizes = answer?.lottery?.prizes;
  if (!id || !prizes) return null;
  const picture = typeof src === 'object' ? src.src : src;
  const pictureStyle = { width: '100%', height: getWindowWidth() * 0.7 } as const;
  return (
    <View style={{ backgroundColor }}>
      {picture ? (
        <DesignPicture src={picture} style={pictureStyle} />
      ) : (
        <Image source={images['design/lottery']} isNoDefault style={pictureStyle} />
      )}
      <Lottery promotionId={id} prizes={prizes} />
    </View>
  );
}

function Lottery({ promotionId, prizes }: { promotionId: Id; prizes: readonly Prize[] }) {
  const dispatch = useDispatch();
  const [result, setResult] = useState<LotteryDrawResult>();
  const [own, setOwn] = useState<readonly DrawnPrizeRecord[]>();
  const winners = useAnswer(
    useCallback(
      () => dispatch({ type: 'lottery/getPrizeList', payload: promotionId }),
      [dispatch, promotionId],
    ),
  );
  const showOwn = async () => {
    const { data } = await dispatch({ type: 'design/getMyPrizeRecord', payload: { promotionId } });
    setOwn(data);
  };
  const showWinners = async () => {
    await winners.askAgain();
    setOwn(undefined);
  };
  const end = (drawn: LotteryDrawResult) => {
    setResult(drawn);
    showOwn().catch(() => {});
  };
  const { lit, draw } = useDraw(promotionId, prizes, end, showOwn);
  return (
    <>
      <PrizeBoard prizes={prizes} lit={lit} onDraw={draw} />
      <PrizeLists
        isOwn={own !== undefined}
        rows={own ?? winners.answer?.data ?? []}
        onSwitch={own ? showWinners : showOwn}
      />
      <PrizeOutcome promotionId={promotionId} result={result} onClose={() => setResult(undefined)} />
    </>
  );
}
