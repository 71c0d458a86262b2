import { Image } from 'app/components/kit/Image';
import { useHeightPending } from 'app/components/loading/useHeightPending';
import { getWindowWidth } from 'app/components/style/windowSize';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';
import type { DrawnPrizeRecord, LotteryDrawResult, Prize } from 'app/domain/lottery';
import { images } from 'app/images/index';
import { CmsImage } from 'cms/CmsImage';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useState } from 'react';
import { View } from 'react-native';
import { PrizeBoard } from './PrizeBoard';
import { PrizeOutcome } from './PrizeOutcome';
import { PrizeTable } from './PrizeTable';
import { useLotteryDraw } from './useLotteryDraw';

type LotteryRecord = DesignWidgetRecord<{
  id?: Id;
  src?: string | { src?: string };
  backgroundColor?: string;
}>;

/** A lottery: a board of prizes to draw from, and the list of winners. */
export default function DesignLottery({ designContext: { content } }: WidgetProps<LotteryRecord>) {
  const { id, src, backgroundColor = '#009391' } = content?.data ?? {};
  const dispatch = useDispatch();
  const { data, isLoading } = useRequest(
    async () => (id ? dispatch({ type: 'lottery/getPrizeInfo', payload: id }) : undefined),
    [dispatch, id],
  );
  useHeightPending(isLoading);
  const prizes = data?.lottery?.prizes;
  if (!id || !prizes) return null;
  const image = typeof src === 'object' ? src.src : src;
  const imageStyle = { width: '100%', height: getWindowWidth() * 0.7 } as const;
  return (
    <View style={{ backgroundColor }}>
      {image ? (
        <CmsImage src={image} style={imageStyle} />
      ) : (
        <Image source={images['design/lottery']} isNoDefault style={imageStyle} />
      )}
      <Lottery promotionId={id} prizes={prizes} />
    </View>
  );
}

function Lottery({ promotionId, prizes }: { promotionId: Id; prizes: readonly Prize[] }) {
  const dispatch = useDispatch();
  const [result, setResult] = useState<LotteryDrawResult>();
  const [ownPrizes, setOwnPrizes] = useState<readonly DrawnPrizeRecord[]>();
  const winners = useActionRequest({ type: 'lottery/getPrizeList', payload: promotionId });
  const showOwn = async () => {
    const { data } = await dispatch({ type: 'design/getMyPrizeRecord', payload: { promotionId } });
    setOwnPrizes(data);
  };
  const showWinners = async () => {
    await winners.refetch();
    setOwnPrizes(undefined);
  };
  const showResult = (drawResult: LotteryDrawResult) => {
    setResult(drawResult);
    showOwn().catch(() => {});
  };
  const { activeIndex, draw, clearResult } = useLotteryDraw(promotionId, prizes, showResult, showOwn);
  const close = () => {
    clearResult();
    setResult(undefined);
  };
  return (
    <>
      <PrizeBoard prizes={prizes} activeIndex={activeIndex} onDraw={draw} />
      <PrizeTable
        isOwn={ownPrizes !== undefined}
        rows={ownPrizes ?? winners.data?.data ?? []}
        onSwitch={ownPrizes ? showWinners : showOwn}
      />
      <PrizeOutcome promotionId={promotionId} result={result} onClose={close} />
    </>
  );
}
