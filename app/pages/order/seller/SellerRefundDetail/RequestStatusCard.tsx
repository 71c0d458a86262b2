import type { SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { refundStatusMap } from 'app/records/afterSale/texts';
import type { SellerRefund } from 'app/records/sale';
import { soldRequestProgress } from 'app/records/sale/progress';
import { DetailCard } from '../../DetailCard';
import { StatusHead } from '../StatusHead';
import { TimedSteps } from '../TimedSteps';

const asked = { icon: 'shenqing_M' } as const;
const decided = (text: string) => ({ icon: 'shenhe_M', text }) as const;

const looks: Partial<Record<number, { icon: SvgType; text?: string }>> = {
  1: asked,
  3: asked,
  2: decided('商家审核通过'),
  4: decided('商家审核通过'),
  8: decided('曜岑审核通过'),
  9: decided('曜岑审核通过'),
  7: { icon: 'tuikuan_M' },
  [-1]: { icon: 'quxiaotuikuan_M' },
  [-2]: decided('商家审核不通过'),
  [-4]: decided('商家审核不通过'),
  [-5]: decided('曜岑审核不通过'),
  [-6]: decided('曜岑审核不通过'),
};

/** Where the request stands, who decided it and when. */
export function RequestStatusCard({ request }: { request: SellerRefund }) {
  const { status } = request.afterSale;
  const { icon, text } = looks[status] ?? {};
  return (
    <DetailCard>
      <StatusHead icon={icon} text={refundStatusMap[status]}>
        {text && <Text style={font.note}>{text}</Text>}
      </StatusHead>
      <TimedSteps progress={soldRequestProgress(request)} />
    </DetailCard>
  );
}
