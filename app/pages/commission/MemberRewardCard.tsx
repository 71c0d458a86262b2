import { CommissionAmount, CommissionCard, CommissionFooter } from 'app/components/commission/CommissionCard';
import { Button } from 'app/components/kit/Button';
import { dateFormat } from 'app/core/format/date';
import type { Fen } from 'app/core/format/money';

export interface MemberRewardCardProps {
  member?: string;
  /** How far the member's purchase has come, or its refund. */
  state?: string;
  reward?: Fen;
  /** How far the payment of the reward has come. */
  rewardState?: string;
  registeredAt?: number;
  /** Opens what the reward was for; a member who hasn't bought anything has none. */
  onOpen?: () => unknown;
}

/** What a new member brings a seller. */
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
