import type { SvgType } from 'app/components/kit/Svg';
import { EmptyState } from 'app/components/list/EmptyState';
import { TabListView } from 'app/components/list/TabListView';
import { Screen } from 'app/components/screen/Screen';
import { type Id, sameId } from 'app/core/id';
import type { CommissionQuery } from 'app/domain/commission';
import type { Paging } from 'app/domain/paging';
import type { ReactElement } from 'react';
import { MemberRewardCard, type MemberRewardCardProps } from './MemberRewardCard';

export interface RewardTab {
  text: string;
  emptyText: string;
  emptyIcon: SvgType;
}

export interface RewardTabsProps<Row> {
  title: string;
  /** Titles and empty states of both tabs: the rewards, and the ones taken back after a refund. */
  tabs: readonly [rewards: RewardTab, refunds: RewardTab];
  fetchTab: (tab: number, params: CommissionQuery) => Promise<Paging<Row>>;
  querys: object;
  initialTab?: Id;
  renderHeader?: () => ReactElement;
  getCardProps: (reward: Row) => MemberRewardCardProps;
}

/** A seller's rewards for new members, and the ones taken back after a refund. */
export const RewardTabs = <Row,>({
  title,
  tabs,
  fetchTab,
  querys,
  initialTab,
  renderHeader,
  getCardProps,
}: RewardTabsProps<Row>) => (
  <Screen headerTitle={title}>
    <TabListView
      tabList={tabs.map(({ text }, index) => ({
        text,
        key: String(index),
        fetchData: (params: CommissionQuery) => fetchTab(index, params),
      }))}
      querys={querys}
      initialTab={sameId(initialTab, 1) ? 1 : 0}
      renderHeader={renderHeader}
      renderRow={(reward: Row) => <MemberRewardCard {...getCardProps(reward)} />}
      renderTips={(tab) => <EmptyState icon={tabs[tab].emptyIcon} text={tabs[tab].emptyText} />}
    />
  </Screen>
);
