import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { getStatusText, rewardStatusMap } from 'app/domain/commission/statusTexts';
import { settlementStates } from 'app/domain/sellerOrder/settlements';
import type { Params } from './MemberRewards';
import { RewardRule } from './RewardRule';
import { RewardTabs } from './RewardTabs';

export type { Params };

const PARTNER_SHOP = 3;
const APPROVED = 1;

/** Rewards of a partner shop for the new members that it referred, with links to the shop's own orders. */
export default function MemberShipReward({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  return (
    <RewardTabs
      title="会员奖励"
      tabs={[
        { text: '奖励明细', emptyText: '暂无奖励明细', emptyIcon: 'kongyemianfanlimingxi' },
        { text: '退款明细', emptyText: '暂无退款明细', emptyIcon: 'kongyemiantuikuanmingxisvg' },
      ]}
      fetchTab={(tab, query) =>
        dispatch({
          type: tab ? 'seller/getSellerRefundsOrderList' : 'seller/getSellerShareOrderList',
          params: query,
        })
      }
      querys={{ ...params, refererType: PARTNER_SHOP, pull: false }}
      initialTab={params.currentTab}
      renderHeader={() => <RewardRule />}
      getCardProps={({
        userName,
        reward,
        settleStatus,
        isReward,
        refundType,
        registedAt,
        orderId,
        afterSaleId,
      }) => ({
        member: userName,
        state: afterSaleId
          ? getStatusText({ [APPROVED]: '曜岑审核通过' }, refundType)
          : getStatusText(rewardStatusMap, isReward),
        reward,
        rewardState: settleStatus ? getStatusText(settlementStates, settleStatus) : undefined,
        registeredAt: registedAt,
        onOpen:
          orderId || afterSaleId ? () => navigation.navigate('SellerOrderList', { orderId }) : undefined,
      })}
    />
  );
}
