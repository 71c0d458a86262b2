import type { ScreenProps } from 'app/core/navigation/definePage';
import type { MemberReward } from 'app/domain/commission';
import { MemberRewards, type Params } from './MemberRewards';

export type { Params };

const PARTNER_SHOP = 3;
const DEDUCTED = -2;

/** Rewards of a partner shop's owner for new members, with links to the commissions on their orders. */
export default function O2ORecommendCommission({ navigation, params }: ScreenProps<Params>) {
  const open = ({ orderId, afterSaleId, commissionStatus, userId }: MemberReward) =>
    navigation.navigate(
      'O2ORelatedOrder',
      afterSaleId || commissionStatus === DEDUCTED ? { orderId, currentTab: 1 } : { buyerId: userId },
    );
  return (
    <MemberRewards
      title="会员激励"
      tabs={[
        { text: '激励明细', emptyText: '暂无佣金明细', emptyIcon: 'kongyemianfanlimingxi' },
        { text: '退款明细', emptyText: '暂无退款明细', emptyIcon: 'kongyemiantuikuanmingxisvg' },
      ]}
      querys={{ ...params, refererType: PARTNER_SHOP }}
      initialTab={params.currentTab}
      onOpen={open}
    />
  );
}
