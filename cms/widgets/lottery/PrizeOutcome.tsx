import type { Id } from 'app/core/id';
import { getDrawOutcome, type LotteryDrawResult } from 'app/domain/lottery';
import { useState } from 'react';
import { LotteryResultPopup } from './LotteryResultPopup';
import { PrizeModal } from './PrizeModal';

interface PrizeOutcomeProps {
  promotionId: Id;
  /** What was drawn; nothing shows without it. */
  result?: LotteryDrawResult;
  onClose: () => void;
}

/** Tells what was won, and asks where to send it. */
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
