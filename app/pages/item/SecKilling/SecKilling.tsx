import { AfterAnswer } from 'app/components/AfterAnswer';
import { Answered } from 'app/components/Answered';
import { SaleTime } from 'app/components/item/SaleTime';
import { useTurn } from 'app/components/item/useTurn';
import { Text } from 'app/components/kit/Text';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useDispatch, useLoad } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import type { SaleTimes } from 'app/models/seckilling';
import { DesignView } from 'design/DesignView';
import { preloadPage } from 'design/preloadPage';
import { FlatList, View } from 'react-native';
import { SaleCard } from './SaleCard';
import { SaleTabs } from './SaleTabs';
import { useSaleReminder } from './useSaleReminder';

export interface Params {
  /** When the sales of the day begin. */
  times?: SaleTimes;
}

const BANNER = '/seckillHeader';
const loadBanner = () => preloadPage(BANNER);

/** The flash sales of the day, one after the other. */
export default function SecKilling({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { shows, activeTime, diffTime } = useAppState(({ seckilling }) => seckilling);
  const question = useLoad({ type: 'seckilling/getSeckillingList', payload: { times: params.times } });
  const { isAsking: isBannerToCome } = useAnswer(loadBanner);
  const active = shows.find(({ time }) => time === activeTime) ?? shows[0];
  const { remind, dialog } = useSaleReminder(params, question.askAgain);
  useReturn(question.askAgain);
  useTurn(active, diffTime, question.askAgain);

  const choose = (time: number) => {
    dispatch({ type: 'seckilling/setActiveTime', payload: { activeTime: time } });
    void question.askAgain();
  };
  return (
    <Screen headerTitle="秒杀">
      <Answered {...question} answer={active} empty={<ListEmpty text="暂无秒杀" />}>
        {(show) => (
          <AfterAnswer isAsking={isBannerToCome}>
            <FlatList
              scrollsChildToFocus={false}
              data={show.items}
              keyExtractor={({ skuId }, place) => `${skuId ?? place}`}
              ListHeaderComponent={
                <>
                  <DesignView path={BANNER} />
                  <SaleTabs shows={shows} activeTime={show.time} onChoose={choose} />
                  <View style={styles.title}>
                    <Text style={font.heading}>
                      {show.isCurrent ? '精品秒杀火热进行' : '精品秒杀即将开抢'}
                    </Text>
                    <SaleTime {...show} diffTime={diffTime} />
                  </View>
                </>
              }
              renderItem={({ item }) => <SaleCard sold={item} isCurrent={show.isCurrent} onRemind={remind} />}
            />
          </AfterAnswer>
        )}
      </Answered>
      {dialog}
    </Screen>
  );
}

const styles = createStyles({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: space.md,
  },
});
