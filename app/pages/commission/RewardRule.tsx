import { TipBar } from 'app/components/screen/TipBar';
import { useActionRequest } from 'app/core/loading/useActionRequest';

/** Tells sellers how much a new member has to spend before they get a reward. */
export function RewardRule() {
  const { minPrice } = useActionRequest({ type: 'member/getMemberRewardInfo' }).data ?? {};
  const yuan = minPrice === undefined ? '...' : minPrice / 100;
  return <TipBar noClose text={`会员奖励规则：每位会员第一次实际付款金额满${yuan}元可获得会员奖励。`} />;
}
