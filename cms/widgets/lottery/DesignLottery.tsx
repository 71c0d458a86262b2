import { Image } from 'app/components/kit/Image';
import { useHeightPending } from 'app/components/kit/useHeightPending';
import { getWindowWidth } from 'app/components/style/window';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';
import { images } from 'app/images/index';
import type { DrawnPrizeRecord, LotteryDrawResult, Prize } from 'app/records/lottery';
import { DesignPicture } from 'cms/DesignPicture';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useState } from 'react';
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
  const { data, isLoading } = useRequest(
    async () => (id ? dispatch({ type: 'lottery/getPrizeInfo', payload: id }) : undefined),
    [dispatch, id],
  );
  useHeightPending(isLoading);
  const prizes = data?.lottery?.prizes;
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
  const winners = useActionRequest({ type: 'lottery/getPrizeList', payload: promotionId });
  const showOwn = async () => {
    const { data } = await dispatch({ type: 'design/getMyPrizeRecord', payload: { promotionId } });
    setOwn(data);
  };
  const showWinners = async () => {
    await winners.refetch();
    setOwn(undefined);
  };
  const end = (drawn: LotteryDrawResult) => {
    setResult(drawn);
    showOwn().catch(() => {});
  };
  const { lit, draw, forgetResult } = useDraw(promotionId, prizes, end, showOwn);
  const close = () => {
    forgetResult();
    setResult(undefined);
  };
  return (
    <>
      <PrizeBoard prizes={prizes} lit={lit} onDraw={draw} />
      <PrizeLists
        isOwn={own !== undefined}
        rows={own ?? winners.data?.data ?? []}
        onSwitch={own ? showWinners : showOwn}
      />
      <PrizeOutcome promotionId={promotionId} result={result} onClose={close} />
    </>
  );
}
