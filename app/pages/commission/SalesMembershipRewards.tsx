import type { ScreenProps } from 'app/core/navigation/definePage';
import type { MemberReward } from 'app/domain/commission';
import { MemberRewards, type Params } from './MemberRewards';
import { RewardRule } from './RewardRule';

export type { Params };

const UNSETTLED = 1;

/** Rewards of employees and promoters for new members, with links to the orders. */
export default function SalesMembershipRewards({ navigation, params }: ScreenProps<Params>) {
  const open = ({ orderId, commissionStatus }: MemberReward) =>
    navigation.navigate('SalesOrderRelated', {
      orderId,
      currentTab: commissionStatus === UNSETTLED ? 1 : 0,
    });
  return (
    <MemberRewards
      title="会员奖励"
      tabs={[
        { text: '奖励明细', emptyText: '暂无奖励明细', emptyIcon: 'kongyemianjianglimingxi-' },
        { text: '退款明细', emptyText: '暂无退款明细', emptyIcon: 'kongyemiantuikuanmingxisvg' },
      ]}
      querys={{ pull: false, ...params }}
      initialTab={params.currentTab}
      renderHeader={() => <RewardRule />}
      onOpen={open}
      canOpen={({ orderId, afterSaleId }) => Boolean(orderId || afterSaleId)}
    />
  );
}
