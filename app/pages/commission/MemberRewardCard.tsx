import { CommissionAmount, CommissionCard, CommissionFooter } from 'app/components/commission/CommissionCard';
import { Button } from 'app/components/kit/Button';
import { dateFormat } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';

export interface MemberRewardCardProps {
  member?: string;
  /** Status of the member's purchase or refund. */
  state?: string;
  reward?: Fen;
  /** Payout status of the reward. */
  rewardState?: string;
  registeredAt?: number;
  /** Opens the purchase or refund. Omit it for members who haven't bought anything. */
  onOpen?: () => unknown;
}

/** A seller's reward for a new member. */
export const MemberRewardCard = ({
  member,
  state,
  reward,
  rewardState,
  registeredAt,
  onOpen,
}: MemberRewardCardProps) => (
  <CommissionCard buyer={member} state={state}>
    <CommissionAmount label="会员奖励金额" amount={reward} state={rewardState} />
    <CommissionFooter time={`注册日期 ${dateFormat(registeredAt)}`}>
      {onOpen && (
        <Button size="small" onClick={onOpen}>
          查看明细
        </Button>
      )}
    </CommissionFooter>
  </CommissionCard>
);
