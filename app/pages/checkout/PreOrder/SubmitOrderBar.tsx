import { formatDate } from 'app/core/format/date';
import { useAppState } from 'app/core/store/hooks';
import { getAmountDue } from 'app/models/preorder/submission';
import { SubmitBar } from '../SubmitBar';

export function SubmitOrderBar({ onSubmit }: { onSubmit: () => unknown }) {
  const total = useAppState(({ preorder }) => getAmountDue(preorder));
  const preSaleInfo = useAppState(({ preorder }) => preorder.preSaleInfo);
  return (
    <SubmitBar
      label={preSaleInfo ? '实付定金' : '总额'}
      total={total}
      note={preSaleInfo ? `请在${formatDate(preSaleInfo.endAt)}前支付定金` : undefined}
      buttonText={preSaleInfo ? '支付定金' : '提交订单'}
      onSubmit={onSubmit}
    />
  );
}
