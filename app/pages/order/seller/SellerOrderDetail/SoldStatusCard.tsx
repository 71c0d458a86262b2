import type { SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { OrderCountDown } from 'app/components/OrderCountDown';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { isTrue } from 'app/core/parse';
import { OrderStatus } from 'app/records/order';
import { getFinnalStatus } from 'app/records/order/presale';
import type { SellerOrder } from 'app/records/sale';
import { soldOrderProgress } from 'app/records/sale/progress';
import { detailStatusText } from 'app/records/sale/status';
import { DetailCard } from '../../DetailCard';
import { useSecondsUntil } from '../../useSecondsUntil';
import { StatusHead } from '../StatusHead';
import { TimedSteps } from '../TimedSteps';

const icons: Partial<Record<number, SvgType>> = {
  [OrderStatus.unpaid]: 'daifukuan_M',
  [OrderStatus.paid]: 'daifahuo_M',
  [OrderStatus.sent]: 'daishouhuo_M',
  [OrderStatus.cancelled]: 'yiquxiao_M',
  [OrderStatus.expired]: 'chaoshiguanbi_M',
};

interface SoldStatusCardProps {
  order: SellerOrder;
  /** Nobody has paid in time. */
  onTimeOver: () => void;
}

/** Where the order stands, and until when what has to happen. */
export function SoldStatusCard({ order, onTimeOver }: SoldStatusCardProps) {
  const { shopOrder, autoCancelTime = 0, isPresale } = order;
  const finalPayment = getFinnalStatus(order);
  const isPayable = shopOrder.status === OrderStatus.unpaid && finalPayment === '';
  const secondsToPay = useSecondsUntil(isPayable ? autoCancelTime : 0);
  return (
    <DetailCard>
      <StatusHead icon={icons[shopOrder.status] ?? 'yiwancheng_M'} text={detailStatusText(order)}>
        {finalPayment !== '' && <Text style={styles.due}>{finalPayment}</Text>}
        <OrderCountDown distance={secondsToPay} preText="请在" backText="内完成支付" onCancel={onTimeOver} />
      </StatusHead>
      <TimedSteps progress={soldOrderProgress(order)} skipped={isTrue(isPresale) ? 1 : 0} />
    </DetailCard>
  );
}

const styles = createStyles({
  due: { ...font.body, color: colors.red },
});
