import type { Fen } from 'app/core/format/money';
import { isSet } from 'app/core/parse';
import type { PromotionInfo } from 'app/domain/promotion';
import type { ActivityInfo } from './activityInfo';

type DepositStage = NonNullable<PromotionInfo['depositInfo']>[number];

export interface Presale {
  depositFee: Fen;
  /** How much the deposit reduces the final price. */
  expandedDepositFee: Fen;
  /** Whether the deposit reduces the price by more than it costs. */
  isDeposit: boolean;
  tieredPricingByTime: boolean;
  /** The deposit stages, starting with the current one. If none is current, all of them. */
  depositInfo: DepositStage[];
  currentDeposit?: DepositStage;
}

/** Returns how much a deposit reduces the final price. That may be more than it costs. */
export const getDepositValue = ({ expandedDepositFee, depositFee }: DepositStage): Fen =>
  expandedDepositFee || depositFee;

/** Returns the steps of a presale and its current deposit. */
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
