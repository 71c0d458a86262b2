import { SaleCountDown } from 'app/components/item/SaleCountDown';
import { useRefetchAtSaleChange } from 'app/components/item/useRefetchAtSaleChange';
import { Text } from 'app/components/kit/Text';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { AfterLoading } from 'app/components/loading/AfterLoading';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useRequest } from 'app/core/loading/useRequest';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { SaleTimes } from 'app/models/seckilling';
import { DesignView } from 'cms/DesignView';
import { preloadPage } from 'cms/preloadPage';
import { FlatList, View } from 'react-native';
import { SaleCard } from './SaleCard';
import { SaleTabs } from './SaleTabs';
import { useSaleReminder } from './useSaleReminder';

export interface Params {
  /** Times of the day when the sales start, such as `[8, 12]`. */
  times?: SaleTimes;
}

const BANNER = '/seckillHeader';

/** Lists the flash sales of the day, with a tab for each. */
export default function SecKilling({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const request = useStoreRequest(
    { type: 'seckilling/getSeckillingList', payload: { times: params.times } },
    ({ seckilling }) => seckilling,
    { refetchOn: 'focus' },
  );
  const { shows, activeTime, diffTime } = request.data;
  const { isLoading: isBannerLoading } = useRequest(() => preloadPage(BANNER), []);
  const active = shows.find(({ time }) => time === activeTime) ?? shows[0];
  const { remind, dialog } = useSaleReminder(params, request.refetch);
  useRefetchAtSaleChange(active, diffTime, request.refetch);

  const choose = (time: number) => {
    dispatch({ type: 'seckilling/setActiveTime', payload: { activeTime: time } });
    void request.refetch();
  };
  return (
    <Screen headerTitle="秒杀">
      <AsyncContent {...request} data={active} empty={<ListEmpty text="暂无秒杀" />}>
        {(show) => (
          <AfterLoading isLoading={isBannerLoading}>
            <FlatList
              scrollsChildToFocus={false}
              data={show.items}
              keyExtractor={({ skuId }, index) => `${skuId ?? index}`}
              ListHeaderComponent={
                <>
                  <DesignView path={BANNER} />
                  <SaleTabs sales={shows} activeTime={show.time} onSelect={choose} />
                  <View style={styles.title}>
                    <Text style={font.heading}>
                      {show.isCurrent ? '精品秒杀火热进行' : '精品秒杀即将开抢'}
                    </Text>
                    <SaleCountDown {...show} diffTime={diffTime} />
                  </View>
                </>
              }
              renderItem={({ item }) => (
                <SaleCard entry={item} isCurrent={show.isCurrent} onRemind={remind} />
              )}
            />
          </AfterLoading>
        )}
      </AsyncContent>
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
