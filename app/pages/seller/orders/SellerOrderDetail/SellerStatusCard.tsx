import { OrderCountDown } from 'app/components/countdown/OrderCountDown';
import type { SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { isTrue } from 'app/core/parse';
import { OrderStatus } from 'app/domain/order';
import { getFinnalStatus } from 'app/domain/order/presale';
import type { SellerOrder } from 'app/domain/sellerOrder';
import { getSellerOrderProgress } from 'app/domain/sellerOrder/progress';
import { getSellerDetailStatusText } from 'app/domain/sellerOrder/status';
import { DetailCard } from '../../../order/DetailCard';
import { useSecondsUntil } from '../../../order/useSecondsUntil';
import { StatusHeader } from '../StatusHeader';
import { TimedSteps } from '../TimedSteps';

const icons: Partial<Record<number, SvgType>> = {
  [OrderStatus.unpaid]: 'daifukuan_M',
  [OrderStatus.paid]: 'daifahuo_M',
  [OrderStatus.sent]: 'daishouhuo_M',
  [OrderStatus.cancelled]: 'yiquxiao_M',
  [OrderStatus.expired]: 'chaoshiguanbi_M',
};

interface SellerStatusCardProps {
  order: SellerOrder;
  /** Called if the buyer hasn't paid in time. */
  onCountdownEnd: () => void;
}

/** The status of the order, with the time that is left to pay. */
export function SellerStatusCard({ order, onCountdownEnd }: SellerStatusCardProps) {
  const { shopOrder, autoCancelTime = 0, isPresale } = order;
  const finalPayment = getFinnalStatus(order);
  const isPayable = shopOrder.status === OrderStatus.unpaid && finalPayment === '';
  const secondsToPay = useSecondsUntil(isPayable ? autoCancelTime : 0);
  return (
    <DetailCard>
      <StatusHeader icon={icons[shopOrder.status] ?? 'yiwancheng_M'} text={getSellerDetailStatusText(order)}>
        {finalPayment !== '' && <Text style={styles.due}>{finalPayment}</Text>}
        <OrderCountDown
          distance={secondsToPay}
          preText="请在"
          backText="内完成支付"
          onCancel={onCountdownEnd}
        />
      </StatusHeader>
      <TimedSteps progress={getSellerOrderProgress(order)} skipped={isTrue(isPresale) ? 1 : 0} />
    </DetailCard>
  );
}

const styles = createStyles({
  due: { ...font.body, color: colors.red },
});
