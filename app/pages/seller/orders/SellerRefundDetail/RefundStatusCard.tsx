import type { SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { refundStatusMap } from 'app/domain/afterSale/texts';
import type { SellerRefund } from 'app/domain/sellerOrder';
import { getSellerRefundProgress } from 'app/domain/sellerOrder/progress';
import { DetailCard } from '../../../order/DetailCard';
import { StatusHeader } from '../StatusHeader';
import { TimedSteps } from '../TimedSteps';

const submitted = { icon: 'shenqing_M' } as const;
const reviewed = (text: string) => ({ icon: 'shenhe_M', text }) as const;

const statusStyles: Partial<Record<number, { icon: SvgType; text?: string }>> = {
  1: submitted,
  3: submitted,
  2: reviewed('商家审核通过'),
  4: reviewed('商家审核通过'),
  8: reviewed('曜岑审核通过'),
  9: reviewed('曜岑审核通过'),
  7: { icon: 'tuikuan_M' },
  [-1]: { icon: 'quxiaotuikuan_M' },
  [-2]: reviewed('商家审核不通过'),
  [-4]: reviewed('商家审核不通过'),
  [-5]: reviewed('曜岑审核不通过'),
  [-6]: reviewed('曜岑审核不通过'),
};

/** The status of a refund request, with who decided on it and when. */
export function RefundStatusCard({ request }: { request: SellerRefund }) {
  const { status } = request.afterSale;
  const { icon, text } = statusStyles[status] ?? {};
  return (
    <DetailCard>
      <StatusHeader icon={icon} text={refundStatusMap[status]}>
        {text && <Text style={font.note}>{text}</Text>}
      </StatusHeader>
      <TimedSteps progress={getSellerRefundProgress(request)} />
    </DetailCard>
  );
}
