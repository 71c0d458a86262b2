import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import type { MemberReward } from 'app/domain/commission';
import {
  CommissionStatusMap,
  getStatusText,
  refundStatusMap,
  rewardStatusMap,
} from 'app/domain/commission/statusTexts';
import { RewardTabs, type RewardTabsProps } from './RewardTabs';

export interface Params {
  /** Limits the list: 1 this month, 2 last month, 3 not paid out yet. */
  filterType?: Id;
  /** 1 opens the refunds tab. */
  currentTab?: Id;
}

interface MemberRewardsProps extends Omit<RewardTabsProps<MemberReward>, 'fetchTab' | 'getCardProps'> {
  /** Opens the orders behind a reward. */
  onOpen: (reward: MemberReward) => unknown;
  /** Whether there are orders behind a reward. By default, every reward has some. */
  canOpen?: (reward: MemberReward) => boolean;
}

/** Rewards of employees, promoters and partner shops for the new members that they brought. */
export function MemberRewards({ onOpen, canOpen = () => true, ...tabs }: MemberRewardsProps) {
  const dispatch = useDispatch();
  return (
    <RewardTabs
      {...tabs}
      fetchTab={(tab, params) =>
        dispatch({ type: tab ? 'user/getSellerRefundsOrderList' : 'user/getSellerShareOrderList', params })
      }
      getCardProps={(reward) => ({
        member: reward.userName,
        state: reward.afterSaleId
          ? getStatusText(refundStatusMap, reward.refundStatus)
          : getStatusText(rewardStatusMap, reward.status),
        reward: reward.commission,
        rewardState: getStatusText(CommissionStatusMap, reward.commissionStatus),
        registeredAt: reward.registedAt,
        onOpen: canOpen(reward) ? () => onOpen(reward) : undefined,
      })}
    />
  );
}
