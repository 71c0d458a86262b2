import { OrderCountDown } from 'app/components/countdown/OrderCountDown';
import { Text } from 'app/components/kit/Text';
import { OrderProgressSteps } from 'app/components/order/OrderProgressSteps';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { isBuyerOperation } from 'app/domain/order/buyerOperations';
import { getFinnalStatus } from 'app/domain/order/presale';
import { getOrderProgress } from 'app/domain/order/progress';
import { getOrderStatus } from 'app/domain/order/status';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { useSecondsUntil } from '../useSecondsUntil';

interface StatusCardProps {
  order: ShopOrderDetail;
  /** Called when a countdown ends, with the status that follows. */
  onCountdownEnd: (status: number) => void;
}

/**
 * The status and progress of an order. A countdown shows when an unpaid order expires, or when a shipped one counts as
 * received.
 */
export function StatusCard({ order, onCountdownEnd }: StatusCardProps) {
  const { shopOrder, autoCancelTime = 0, shopOrderOperations = [] } = order;
  const finalPayment = getFinnalStatus(order);

  const isPayable = shopOrder.status === OrderStatus.unpaid && finalPayment === '';
  const isConfirmable = shopOrderOperations.some((one) => one.text === 'confirm' && isBuyerOperation(one));
  const secondsToPay = useSecondsUntil(isPayable ? autoCancelTime : 0);
  const secondsToReceipt = useSecondsUntil(
    isConfirmable ? Number(shopOrder.extra?.shipmentAutoConfirmAt ?? 0) : 0,
  );
  const isCounting = secondsToPay > 0 || secondsToReceipt > 0;
  return (
    <DetailCard>
      <Text style={styles.status}>{getOrderStatus(order)}</Text>
      {finalPayment !== '' && <Text style={styles.due}>{finalPayment}</Text>}
      {isCounting && (
        <View style={styles.countdown}>
          <OrderCountDown
            distance={secondsToPay}
            preText="请在"
            backText="内完成支付"
            onCancel={() => onCountdownEnd(OrderStatus.expired)}
          />
          <OrderCountDown
            distance={secondsToReceipt}
            backText="后将自动确认收货"
            onCancel={() => onCountdownEnd(OrderStatus.received)}
          />
        </View>
      )}
      <View style={styles.progress}>
        <OrderProgressSteps {...getOrderProgress(order)} />
      </View>
    </DetailCard>
  );
}

const styles = createStyles({
  status: { ...font.headline, color: colors.accent },
  due: { ...font.body, marginTop: space.xs, color: colors.red },
  countdown: { marginTop: space.xs },
  progress: { marginTop: space.lg },
});
