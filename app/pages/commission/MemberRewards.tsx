import { MemberRewardCard } from 'app/components/commission/MemberRewardCard';
import { Header } from 'app/components/Header';
import type { SvgType } from 'app/components/kit/Svg';
import { EmptyState } from 'app/components/list/EmptyState';
import { TabListView } from 'app/components/list/TabListView';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import type { CommissionQuery, MemberReward } from 'app/records/commission';
import {
  CommissionStatusMap,
  refundStatusMap,
  rewardStatusMap,
  textFor,
} from 'app/records/commission/statusTexts';
import { type ReactElement, useMemo } from 'react';
import { View } from 'react-native';

export interface Params {
  /** 1 this month, 2 last month, 3 not paid out yet */
  filterType?: Id;
  /** 1: opens the refunds. */
  currentTab?: Id;
}

interface MemberRewardsProps {
  title: string;
  /** The list of rewards, and that of what refunds took back. */
  tabs: readonly [rewards: RewardTab, refunds: RewardTab];
  querys: object;
  initialTab?: Id;
  renderHeader?: () => ReactElement;
  /** Opens what is behind a row. */
  onOpen: (reward: MemberReward) => unknown;
}

interface RewardTab {
  text: string;
  emptyText: string;
  emptyIcon: SvgType;
}

/** What new members brought a seller, and what was taken back. */
export function MemberRewards({
  title,
  tabs,
  querys,
  initialTab = 0,
  renderHeader,
  onOpen,
}: MemberRewardsProps) {
  const dispatch = useDispatch();
  const [rewards, refunds] = tabs;
  const tabList = useMemo(
    () => [
      {
        text: rewards.text,
        key: '0',
        fetchData: (params: CommissionQuery) => dispatch({ type: 'user/getSellerShareOrderList', params }),
      },
      {
        text: refunds.text,
        key: '1',
        fetchData: (params: CommissionQuery) => dispatch({ type: 'user/getSellerRefundsOrderList', params }),
      },
    ],
    [dispatch, rewards.text, refunds.text],
  );
  return (
    <View style={styles.screen}>
      <Header headerTitle={title} />
      <TabListView
        tabList={tabList}
        querys={querys}
        initialTab={Number(initialTab)}
        renderHeader={renderHeader}
        renderRow={(reward: MemberReward) => (
          <MemberRewardCard
            member={reward.userName}
            state={
              reward.afterSaleId
                ? textFor(refundStatusMap, reward.refundStatus)
                : textFor(rewardStatusMap, reward.status)
            }
            reward={reward.commission}
            rewardState={textFor(CommissionStatusMap, reward.commissionStatus)}
            registeredAt={reward.registedAt}
            onOpen={reward.orderId || reward.afterSaleId ? () => onOpen(reward) : undefined}
          />
        )}
        renderTips={(tab) => <EmptyState icon={tabs[tab].emptyIcon} text={tabs[tab].emptyText} />}
      />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
