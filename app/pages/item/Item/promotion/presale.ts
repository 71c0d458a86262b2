import type { Fen } from 'app/core/format/money';
import { isSet } from 'app/core/parse';
import type { PromotionInfo } from 'app/domain/promotion';
import type { ActivityInfo } from './activityInfo';

type DepositStage = NonNullable<PromotionInfo['depositInfo']>[number];

export interface Presale {
  depositFee: Fen;
  /** What the deposit counts for. */
  expandedDepositFee: Fen;
  /** The deposit is worth more than it costs. */
  isDeposit: boolean;
  tieredPricingByTime: boolean;
  /** From the present stage on; all of them when none is present. */
  depositInfo: DepositStage[];
  currentDeposit?: DepositStage;
}

/** What a deposit counts for: more than it costs, or just that. */
export const getDepositValue = ({ expandedDepositFee, depositFee }: DepositStage): Fen =>
  expandedDepositFee || depositFee;

/** The steps of a presale, and the deposit that holds now. */
export function getPresaleInfo(
  { depositInfo = [], timeInfo }: PromotionInfo,
  now: number,
): Partial<Pick<ActivityInfo, 'steps' | 'presale'>> {
  const currentIndex = depositInfo.findIndex(({ startAt, endAt }) => startAt <= now && now <= endAt);
  const shown = depositInfo[Math.max(currentIndex, 0)];
  if (!shown) return {};
  const { depositFee, tieredPricingByTime } = shown;
  const expandedDepositFee = getDepositValue(shown);
  return {
    steps: [
      { text: '支付定金', times: timeInfo && [timeInfo.depositStartAt, timeInfo.depositEndAt] },
      { text: '支付尾款', times: timeInfo && [timeInfo.finalPaymentStartAt, timeInfo.finalPaymentEndAt] },
    ],
    presale: {
      depositFee,
      expandedDepositFee,
      isDeposit: depositFee !== expandedDepositFee,
      tieredPricingByTime: isSet(tieredPricingByTime),
      depositInfo: currentIndex < 0 ? depositInfo : depositInfo.slice(currentIndex),
      currentDeposit: depositInfo[currentIndex],
    },
  };
}
