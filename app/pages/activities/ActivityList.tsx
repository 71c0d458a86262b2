import { EmptyState } from 'app/components/list/EmptyState';
import { type ListTab, TabListView } from 'app/components/list/TabListView';
import { Screen } from 'app/components/screen/Screen';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { ActivityCard } from './ActivityCard';
import { bookingToParticipation, type Participation, presaleToParticipation } from './participation';

const PAGE = { pageSize: 5 };

/** Lists the bookings, presales and flash sales that the user takes part in. */
export default function ActivityList() {
  const dispatch = useDispatch();
  const { preBookTotal, preSaleTotal, seckillTotal } = useAppState(({ activity }) => activity);
  const tabs: ListTab<Participation>[] = [
    {
      text: titleOf('预约', preBookTotal),
      async fetchData(param) {
        const page = await dispatch({ type: 'activity/getPersonPreBookList', param });
        return { ...page, data: page.data.map(bookingToParticipation) };
      },
    },
    {
      text: titleOf('预售', preSaleTotal),
      async fetchData(param) {
        const page = await dispatch({ type: 'activity/getPersonPreSaleList', param });
        return { ...page, data: page.data.map(presaleToParticipation) };
      },
    },
    {
      text: titleOf('秒杀', seckillTotal),
      async fetchData(param) {
        const page = await dispatch({ type: 'activity/getPersonSeckillList', param });
        return { ...page, data: page.data.map(bookingToParticipation) };
      },
    },
  ];
  return (
    <Screen headerTitle="我的活动">
      <TabListView
        tabList={tabs}
        params={PAGE}
        renderRow={(row, _, { currentTab }) => (
          <ActivityCard participation={row} buttonText={BUTTONS[currentTab]} />
        )}
        renderTips={() => (
          <EmptyState icon="kongyemianWodehuodong" text="您还没有参加任何活动呢，快去参加吧~" />
        )}
      />
    </Screen>
  );
}

/** Button texts by tab index. */
const BUTTONS = ['立即抢购', '支付尾款', '立即秒杀'];

const titleOf = (name: string, count: number) => (count > 0 ? `${name}(${count})` : name);
