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
  /** Limits the list to this month (1), last month (2) or rewards that aren't paid out yet (3). */
  filterType?: Id;
  /** The tab to open first; 1 is the refunds tab. */
  currentTab?: Id;
}

interface MemberRewardsProps extends Omit<RewardTabsProps<MemberReward>, 'fetchTab' | 'getCardProps'> {
  /** Opens the orders behind a reward. */
  onOpen: (reward: MemberReward) => unknown;
  /** Whether there are orders behind a reward. By default, every reward has some. */
  canOpen?: (reward: MemberReward) => boolean;
}

/** Rewards of employees, promoters and partner shops for the new members that they referred. */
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
