import type { Id } from 'app/core/id';
import { getDrawOutcome, type LotteryDrawResult } from 'app/domain/lottery';
import { useState } from 'react';
import { LotteryResultPopup } from './LotteryResultPopup';
import { PrizeModal } from './PrizeModal';

interface PrizeOutcomeProps {
  promotionId: Id;
  /** The result of the last draw. If omitted, nothing is shown. */
  result?: LotteryDrawResult;
  onClose: () => void;
}

/** Shows whether the user has won. If the prize has to be delivered, then asks for the user's contact data. */
export function PrizeOutcome({ promotionId, result, onClose }: PrizeOutcomeProps) {
  const [claimed, setClaimed] = useState<LotteryDrawResult>();
  const outcome = result && getDrawOutcome(result);
  if (!result || !outcome) return null;
  return claimed === result ? (
    <PrizeModal result={result} promotionId={promotionId} onClose={onClose} />
  ) : (
    <LotteryResultPopup
      type={outcome}
      modalData={result}
      clickClose={onClose}
      openModal={() => setClaimed(result)}
    />
  );
}
